using Thornvale.Core.Model.Battle;
using Thornvale.Core.Model.Config;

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
}
