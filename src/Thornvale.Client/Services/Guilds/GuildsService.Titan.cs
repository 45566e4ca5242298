namespace Thornvale.Client.Services.Guilds;

public sealed partial class GuildsService
{
    /// <summary>A titan of the past still owes the player something.</summary>
    public bool IsRaidBossRewardReady => IsInGuild && _fullGuildReceived
        && guild.RaidBossHistory.AllItemsEnumerable.Any(titan => titan.PlayerPrizes.GetItem(account.UserId) != null);

    /// <summary>When the titan leaves. 0 without one, so that nobody can fight.</summary>
    public long GetRaidBossEndTimestamp() => guild.RaidBoss?.EndTimestamp ?? 0;

    /// <summary>Seconds until the titan leaves; less than 0 when it has left.</summary>
    public long GetRaidBossBreakTimer() => GetRaidBossEndTimestamp() - clock.CurrentServerTime;

    /// <summary>It rests before it leaves.</summary>
    public bool RaidBossBreakActive() => GetRaidBossEndTimestamp() - config.TitansConfig.GracePeriod < clock.CurrentServerTime;

    /// <summary>It rests already, but can still be fought.</summary>
    public bool RaidBossPlayableBreakActive() => RaidBossBreakActive() && !RaidBossNonPlayableBreakActive();

    /// <summary>It rests, and nobody can fight it.</summary>
    public bool RaidBossNonPlayableBreakActive() => clock.CurrentServerTime >= GetRaidBossPlayableBreakEndTimestamp();

    public long GetRaidBossPlayableBreakEndTimestamp() => GetRaidBossEndTimestamp() - config.TitansConfig.NoFightPeriod;
}
