namespace Thornvale.Server.Players;

/// <summary>Items let heroes learn more for a time. This ends it.</summary>
sealed class Boosts : Renewal
{
    public override void Renew(PlayerRequest player)
    {
        if (player.State.Commander.XpItemBoost is not { } boost) return;
        var end = Math.Min(boost.Time, player.Now + player.Config.XpBoostConfig.MaxTotalBoostDurationInSeconds); // a later one was reckoned with a clock ahead
        if ((end, end > player.Now) == (boost.Time, boost.Active)) return;
        player.Change(s => s.Commander);
        (boost.Time, boost.Active) = ((int)end, end > player.Now);
    }

    /// <summary>It begins at once, or makes one that works already last longer, up to a limit.</summary>
    public static void Start(PlayerRequest player, RewardItem item, int percent) => player.Change(s => s.Commander).XpItemBoost = new()
    {
        Active = true, XpBonusPercent = percent, Time = (int)EndOf(player, item, player.State.Commander.XpItemBoost),
    };

    /// <summary>How long a boost lasts with this item.</summary>
    public static long EndOf(PlayerRequest player, RewardItem item, CommanderBoost? before)
    {
        var config = player.Config.XpBoostConfig;
        var (old, time) = (before?.Time ?? 0, (config.GetBoost(item.Name)?.HoursDuration ?? 0) * 3600L * item.Amount);
        return Math.Max(old, Math.Min(Math.Max(player.Now, old) + time, player.Now + config.MaxTotalBoostDurationInSeconds));
    }
}
