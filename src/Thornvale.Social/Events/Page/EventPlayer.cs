namespace Thornvale.Social.Events;

/// <summary>Somebody who takes part in an event.</summary>
/// <param name="Place">Counted from 1.</param>
/// <param name="Power">0 when that is not asked.</param>
public sealed record EventPlayer(int Id, int Place, string Name, long Power, int Points)
{
    public bool IsMe { get; init; }

    /// <summary>What his place brings.</summary>
    public RewardItem? Prize { get; init; }
}
