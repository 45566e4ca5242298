using Thornvale.Client.Analytics;
using Thornvale.Client.Services.Settings;

namespace Thornvale.Client.Services.Teams;

/// <summary>Who may stand in a team.</summary>
public sealed record TeamRules
{
    public int Places { get; init; } = Team.HERO_SLOTS;

    /// <summary>Nobody may be missing.</summary>
    public bool MustBeFull { get; init; }

    /// <summary>Its rarest hero decides where the team may stand.</summary>
    public bool CountsRarity { get; init; }

    /// <summary>What keeps a hero away, though he is listed.</summary>
    public IReadOnlyList<CapturingFeature> Locks { get; init; } = [CapturingFeature.TRAINING_ARENA, CapturingFeature.TEAM_FULL];

    /// <summary>What his own record does not say.</summary>
    public Func<Creature, CapturingFeature> OtherLock { get; init; } = _ => CapturingFeature.NONE;

    /// <summary>What does not keep this hero away, though it would others.</summary>
    public Func<Creature, CapturingFeature, bool> Permits { get; init; } = (_, _) => false;

    /// <summary>Whether a hero is listed at all.</summary>
    public Func<Creature, bool> Lists { get; init; } = _ => true;

    /// <summary>Rarer heroes are not listed, which the player reads above the list.</summary>
    public CreatureRarity MaxRarity { get; init; } = CreatureRarity.LEGENDARY;

    public bool IsListed(Creature hero) => hero.Rarity <= MaxRarity && Lists(hero);

    /// <summary>Where there is a place for him, the hero can take it now.</summary>
    public bool CanJoin(Creature hero) => IsListed(hero) && OtherLock(hero) == CapturingFeature.NONE && !hero.LockedBy.Any(Locks.Contains);

    /// <summary>The setting that keeps the order in which the player wants to see them.</summary>
    public string Order { get; init; } = SettingsManager.TEAMSELECTION_HEROES_FILTER;

    /// <summary>Which list it is, for the statistics of the game.</summary>
    public (GamePreparationEvents.SortSource Sort, GamePreparationEvents.FiltersSource Filters) Source { get; init; } =
        (GamePreparationEvents.SortSource.TEAM_SELECTION, GamePreparationEvents.FiltersSource.TEAM_SELECTION_HEROES);
}
