using Thornvale.Client.Services.Filters;

namespace Thornvale.Client.Contracts.Index;

/// <summary>Opens the catalogue of all heroes, or that of all relics.</summary>
public sealed record IndexParameters
{
    public enum HeroesMode { FACTIONS_LIST, FACTION_HEROES_LIST, HERO_DETAILS, FILTER_HEROES_LIST }
    public enum RelicsMode { RELICS_LIST, RELIC_DETAILS, FILTER_RELICS_LIST }

    public HeroesMode OpenHeroesMode { get; set; }
    public CreatureFaction Faction { get; set; }
    public string? HeroId { get; set; }
    public HeroesIndexRewardsFilter HeroesRewardsFilter { get; set; }
    /// <summary>What the player has chosen for the list of heroes.</summary>
    public HeroesFilterSet? CurrentHeroesFilter { get; set; }
    public RelicsMode OpenRelicsMode { get; set; }
    public string? RelicId { get; set; }
    public RelicsIndexRewardsFilter RelicsIndexRewardsFilter { get; set; }
    public RelicFilterSet? CurrentRelicsFilter { get; set; }
}
