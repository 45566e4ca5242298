using Thornvale.Core.Model.Config;

namespace Thornvale.Altar.Summoning.Heroes;

/// <summary>A hero who can be had by other means than a scroll.</summary>
/// <param name="Open">Shows more of it.</param>
public sealed record HeroRecipe(CreatureConfig Hero, Func<Task> Open)
{
    /// <summary>0 without an end.</summary>
    public long EndTimestamp { get; init; }
    public bool IsNew { get; init; }

    /// <summary>All that it takes is there.</summary>
    public bool CanBeSummoned { get; init; }
}
