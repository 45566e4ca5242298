namespace Thornvale.Social.Events;

/// <summary>Something that brings points, or a prize of its own.</summary>
/// <param name="Go">Leads to where it can be done; nothing where nobody knows the way.</param>
/// <param name="Prize">All that waits for the player, or else what the next time brings.</param>
public sealed record EventStep(SubEvent SubEvent, string Name, string[] Parameters, RewardItem? Prize, Action? Go)
{
    public string Id => SubEvent.Id;
    public int Target { get; } = (int)SubEvent.MaxPoints;
    public int Progress { get; } = (int)Math.Min(SubEvent.CurrentPoints, SubEvent.MaxPoints);
    public int Points { get; } = (int)SubEvent.PointForComplete;
    public bool CanClaim { get; init; }

    /// <summary>Seconds until it begins.</summary>
    public long Wait { get; init; }
    public bool IsDone => Progress >= Target;
}
