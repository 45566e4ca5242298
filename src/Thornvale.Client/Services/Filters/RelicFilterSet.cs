namespace Thornvale.Client.Services.Filters;

/// <summary>What the player has chosen in a filter of relics. An empty selection lets every relic pass.</summary>
public sealed class RelicFilterSet
{
    public enum SpecialFilters { SHOW_USED_RELIC = 1, HIDE_NON_UPGRADED_RELICS = 2, HIDE_NON_AVAILABLE_RELICS = 4 }

    public HashSet<CreatureRarity> SelectedRarities { get; } = [];
    public HashSet<RelicRole> SelectedRoles { get; } = [];
    public HashSet<SpecialFilters> SelectedSpecialFilters { get; } = [];
    /// <summary>Those whom the relic suits.</summary>
    public HashSet<TileColor> SelectedColors { get; } = [];
    public HashSet<CreatureFaction> SelectedFactions { get; } = [];
    public HashSet<CreatureClass> SelectedClasses { get; } = [];

    public bool IsActive() =>
        SelectedRarities.Count + SelectedRoles.Count + SelectedSpecialFilters.Count + SelectedColors.Count + SelectedFactions.Count + SelectedClasses.Count > 0;

    /// <summary>Relics that heroes wear show only when the player asks for them.</summary>
    /// <param name="isAvailable">Whether it suits the hero for whom the player chooses, if there is one.</param>
    public bool Passes(RelicData relic, bool isAvailable = true) =>
        RelicRules.Allows(SelectedRarities, relic.Rarity)
        && RelicRules.Allows(SelectedRoles, relic.Role)
        && (relic.UsedBy < 0 || SelectedSpecialFilters.Contains(SpecialFilters.SHOW_USED_RELIC))
        && (relic.Level > 0 || !SelectedSpecialFilters.Contains(SpecialFilters.HIDE_NON_UPGRADED_RELICS))
        && (isAvailable || !SelectedSpecialFilters.Contains(SpecialFilters.HIDE_NON_AVAILABLE_RELICS))
        && Suits(relic.Config.ColorRestrictions, SelectedColors)
        && Suits(relic.Config.FactionRestrictions, SelectedFactions)
        && Suits(relic.Config.ClassRestrictions, SelectedClasses);

    static bool Suits<T>(List<T> restrictions, HashSet<T> wanted) => wanted.Count == 0 || restrictions.Count == 0 || wanted.Overlaps(restrictions);
}
