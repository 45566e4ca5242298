namespace Thornvale.Client.Contracts.Guilds;

/// <summary>What screens outside the guild ask about it.</summary>
public interface IGuildsService
{
    /// <summary>The guild has arrived from the server, or the player has none.</summary>
    bool IsGuildSynchronized { get; }
    bool CanManageJoinRequests { get; }

    /// <summary>A titan's reward, a reward for checking in, or the day's check-in waits for the player.</summary>
    bool HasSomethingToCollect { get; }
}
