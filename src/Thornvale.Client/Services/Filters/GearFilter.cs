namespace Thornvale.Client.Services.Filters;

/// <summary>Narrows a list of gear. Gear that heroes wear shows only when the player asks for it.</summary>
public sealed class GearFilter
{
    public enum GearCheckBox { EQUIPPED_GEAR, NEW_GEAR }
    public enum GearRank { ONE = 1, TWO, THREE, FOUR, FIVE, SIX }
    public enum GearStats { NONE, HP, HP_PERCENT, ATK, ATK_PERCENT, DEF, DEF_PERCENT, SPD, C_RATE, C_DMG, RES, ACC }

    public GearFilterSet CurrentFilterSet { get; set; } = new();

    public void Reset() => CurrentFilterSet = new();
    public bool IsAnyFilterActive() => CurrentFilterSet.IsActive();

    public bool CheckFilters(Gear gear)
    {
        var filter = CurrentFilterSet;
        return (gear.UsedBy == Gear.FREE || filter.SelectedCheckBoxes.Count > 0)
            && Allows(filter.SelectedSlotTypes, gear.SlotType)
            && Allows(filter.SelectedSets, gear.Set)
            && Allows(filter.SelectedRanks, (GearRank)gear.Stars)
            && Allows(filter.SelectedRarities, gear.Rarity)
            && Allows(filter.SelectedMainStats, StatOf(gear.MainStat))
            && HasSubStat(filter.SelectedAdditionalStat)
            && HasSubStat(filter.SelectedAdditionalStat2);

        bool HasSubStat(GearStats wanted) => wanted == GearStats.NONE || gear.AdditionalStats.Any(stat => StatOf(stat) == wanted);
    }

    static GearStats StatOf(StatisticsModification stat) => GetGearStat(stat.Statistics, stat.ModificationType);

    /// <returns>NONE for what gear does not give.</returns>
    public static GearStats GetGearStat(Statistics statistics, ModificationType modificationType) => (statistics, modificationType) switch
    {
        (Statistics.HEALTH, ModificationType.ADD) => GearStats.HP,
        (Statistics.HEALTH, _) => GearStats.HP_PERCENT,
        (Statistics.ATTACK, ModificationType.ADD) => GearStats.ATK,
        (Statistics.ATTACK, _) => GearStats.ATK_PERCENT,
        (Statistics.DEFENSE, ModificationType.ADD) => GearStats.DEF,
        (Statistics.DEFENSE, _) => GearStats.DEF_PERCENT,
        (Statistics.SPEED, _) => GearStats.SPD,
        (Statistics.RESISTANCE, _) => GearStats.RES,
        (Statistics.ACCURACY, _) => GearStats.ACC,
        (Statistics.CRI_CHANCE, _) => GearStats.C_RATE,
        (Statistics.CRI_DAMAGE, _) => GearStats.C_DMG,
        _ => GearStats.NONE,
    };

    static bool Allows<T>(HashSet<T> selected, T value) => selected.Count == 0 || selected.Contains(value);
}

/// <summary>What the player has chosen in a filter of gear. An empty selection lets every piece pass.</summary>
public sealed class GearFilterSet
{
    public HashSet<GearFilter.GearCheckBox> SelectedCheckBoxes { get; } = [];
    public HashSet<GearSlotType> SelectedSlotTypes { get; } = [];
    public HashSet<string> SelectedSets { get; } = [];
    public HashSet<GearFilter.GearRank> SelectedRanks { get; } = [];
    public HashSet<CreatureRarity> SelectedRarities { get; } = [];
    public HashSet<GearFilter.GearStats> SelectedMainStats { get; } = [];
    public GearFilter.GearStats SelectedAdditionalStat { get; set; }
    public GearFilter.GearStats SelectedAdditionalStat2 { get; set; }

    public bool IsActive() =>
        SelectedCheckBoxes.Count + SelectedSlotTypes.Count + SelectedSets.Count + SelectedRanks.Count + SelectedRarities.Count + SelectedMainStats.Count > 0
        || SelectedAdditionalStat != GearFilter.GearStats.NONE || SelectedAdditionalStat2 != GearFilter.GearStats.NONE;
}
