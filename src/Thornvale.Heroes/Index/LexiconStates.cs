namespace Thornvale.Heroes.Index;

/// <summary>How many of something have been found.</summary>
public readonly record struct Counter(int Current, int Max)
{
    public bool IsFull => Current == Max;
}

/// <summary>A hero of the book. The next building of the catalogue makes another record.</summary>
/// <param name="Unlocked">The player has met him.</param>
/// <param name="InDeck">He is one of the player's now.</param>
public sealed record HeroState(CreatureConfig Config, bool Unlocked, bool InDeck, bool IsNew)
{
    public string Id => Config.CreatureConfigId;
}

/// <param name="Heroes">In the order of the book.</param>
public sealed record FactionState(CreatureFaction Faction, IReadOnlyList<HeroState> Heroes)
{
    public Counter Counter { get; } = new(Heroes.Count(hero => hero.Unlocked), Heroes.Count);
    public bool HasNewHeroes => Heroes.Any(hero => hero.IsNew);
}

public sealed record RelicState(RelicConfig Config, bool Unlocked, bool IsNew)
{
    public string Id => Config.RelicId;
}
