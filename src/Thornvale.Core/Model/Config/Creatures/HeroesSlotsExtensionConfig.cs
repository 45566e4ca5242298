namespace Thornvale.Core.Model.Config;

/// <summary>The extensions that the player can buy for the roster (storage 0) and for the storages (from 1).</summary>
public class HeroesSlotsExtensionConfig : ConfigTables
{
    public IReadOnlyList<SlotsExtenstion> MainSlots { get; set; } = [];
    public IReadOnlyList<SlotsExtensionsList> StorageSlots { get; set; } = [];

    /// <summary>The next extension beyond the current capacity; none when everything is bought.</summary>
    public SlotsExtenstion? GetNextExtension(int storageIndex, int maxSlots) => SlotsOf(storageIndex).FirstOrDefault(slots => slots.MaxSlots > maxSlots);

    public override void Clear() => (MainSlots, StorageSlots) = ([], []);

    /// <summary>A storage beyond the last one has the extensions of the last.</summary>
    IReadOnlyList<SlotsExtenstion> SlotsOf(int storageIndex)
    {
        if (storageIndex < 1)
            return MainSlots;
        return StorageSlots.Count == 0 ? [] : StorageSlots[Math.Min(storageIndex, StorageSlots.Count) - 1].Slots;
    }
}

public class SlotsExtensionsList
{
    public IReadOnlyList<SlotsExtenstion> Slots { get; set; } = [];
}

/// <summary>Spelled as the protocol's records are.</summary>
public class SlotsExtenstion
{
    /// <summary>The capacity after buying the extension.</summary>
    public int MaxSlots { get; set; }
    public Cost cost { get; set; } = new();
}

public class Cost
{
    public int SoftCurrency { get; set; }
    public int HardCurrency { get; set; }
}
