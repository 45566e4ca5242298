namespace Thornvale.Client.Contracts.Guilds;

/// <summary>The pause that the guild's titan takes before it leaves.</summary>
public interface IRaidBossBreak
{
    /// <summary>It rests already, but can still be fought.</summary>
    bool RaidBossPlayableBreakActive();

    /// <summary>It rests, and nobody can fight it.</summary>
    bool RaidBossNonPlayableBreakActive();

    /// <summary>Seconds until the titan leaves; less than 0 when it has left.</summary>
    long GetRaidBossBreakTimer();
}
