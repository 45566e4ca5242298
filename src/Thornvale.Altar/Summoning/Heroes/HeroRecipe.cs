namespace Thornvale.Altar.Summoning.Heroes;

/// <summary>A hero who can be had by other means than a scroll.</summary>
/// <param name="Open">Shows more of it.</param>
public sealed record HeroRecipe(CreatureConfig Hero, Func<Task> Open)
{
    /// <summary>0 without an end.</summary>
    public long EndTimestamp { get; init; }
    public bool IsNew { get; init; }

    /// <summary>How many pieces there are, and how many it takes; none for who is made of others.</summary>
    public (int Has, int Needs) Pieces { get; init; }

    /// <summary>Out of whom he is made, and whether the player has them.</summary>
    public IReadOnlyList<(string HeroId, bool IsThere)> Givers { get; init; } = [];

    /// <summary>All that it takes is there.</summary>
    public bool CanBeSummoned { get; init; }
}
