namespace Thornvale.Core.Model.State;

/// <summary>A piece of gear.</summary>
public class Gear
{
    public const int FREE = -1;

    public int Id { get; set; }
    public int Level { get; set; }
    /// <summary>The hero who wears it, or <see cref="FREE"/>.</summary>
    public int UsedBy { get; set; }
    public string ConfigId { get; set; } = "";
    public CreatureRarity Rarity { get; set; }
    public int Stars { get; set; }
    public string Set { get; set; } = "";
    public GearSlotType SlotType { get; set; }
    public StatisticsModification MainStat { get; set; } = new();
    public StatisticsModification[] AdditionalStats { get; set; } = [];
}

public class StatisticsModification
{
    public ModificationType ModificationType { get; set; }
    public Statistics Statistics { get; set; }
    public float Value { get; set; }
    public int Level { get; set; }
}

public static class StatisticsExtensions
{
    public static bool IsBaseStat(this Statistics stat) => stat is Statistics.HEALTH or Statistics.ATTACK or Statistics.DEFENSE;
}

public class GearCollection : Collection<int, Gear>
{
    public int Capacity { get; set; }

    [JsonIgnore]
    public IEnumerable<Gear> AllNotUsedGears => AllItemsEnumerable.Where(gear => gear.UsedBy == Gear.FREE);
}

/// <summary>Gear that waits for the player's decision.</summary>
public class PreparedGearCollection : Collection<int, Gear>;
