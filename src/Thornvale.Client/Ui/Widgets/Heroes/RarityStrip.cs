using Thornvale.Client.Services.Bundles;

namespace Thornvale.Client.Ui.Widgets;

/// <summary>The rarities that a summon or a chest can bring, side by side.</summary>
public sealed class RarityStrip : Component
{
    [SceneField] Template _plate = null!;
    readonly List<RarityPlate> _plates = [];

    public bool IsOfGear { get; set; }

    /// <param name="guaranteed">The one that comes next, where bad luck has lasted long enough.</param>
    /// <param name="isLegendBlessed">Of legends the player may choose one.</param>
    /// <param name="boost">What makes legends better now; it is shown in place of the blessing.</param>
    public void Show(IReadOnlyList<CreatureRarity> rarities, CreatureRarity guaranteed = default, bool isLegendBlessed = false, ScrollBoostType boost = default)
    {
        while (_plates.Count < rarities.Count) _plates.Add(_plate.Instantiate<RarityPlate>(Object));
        var legendIcon = AssetPaths.BoostIconSmall(boost) is { Length: > 0 } icon ? icon : isLegendBlessed ? AssetPaths.BlessingIcon(CreatureRarity.LEGENDARY) : "";
        foreach (var (place, plate) in _plates.Index())
        {
            plate.Object.SetActive(place < rarities.Count);
            plate.IsOfGear = IsOfGear;
            if (place < rarities.Count) plate.Setup(rarities[place], guaranteed, rarities[place] == CreatureRarity.LEGENDARY ? legendIcon : "");
        }
    }
}
