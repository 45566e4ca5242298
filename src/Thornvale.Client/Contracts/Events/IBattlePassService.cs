namespace Thornvale.Client.Contracts.Events;

/// <summary>The rewards of the season.</summary>
public interface IBattlePassService
{
    /// <summary>Of this season or the last one.</summary>
    bool HasAnyUnclaimedRewards { get; }
}
