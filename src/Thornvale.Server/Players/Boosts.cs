using Thornvale.Core.Model.State;

namespace Thornvale.Server.Players;

/// <summary>Items let heroes learn more for a time. This ends it.</summary>
sealed class Boosts : Renewal
{
    public override void Renew(PlayerRequest player)
    {
        if (player.State.Commander.XpItemBoost is { Active: true } boost && boost.Time <= player.Now) player.Change(s => s.Commander).XpItemBoost!.Active = false;
    }

    /// <summary>It begins at once, or makes one that works already last longer, up to a limit.</summary>
    public static void Start(PlayerRequest player, RewardItem item, int percent)
    {
        var config = player.Config.XpBoostConfig;
        var time = (config.GetBoost(item.Name)?.HoursDuration ?? 0) * 3600L * item.Amount;
        var begin = Math.Max(player.Now, player.State.Commander.XpItemBoost?.Time ?? 0);
        player.Change(s => s.Commander).XpItemBoost = new()
        {
            Active = true, XpBonusPercent = percent, Time = (int)Math.Min(begin + time, player.Now + config.MaxTotalBoostDurationInSeconds),
        };
    }
}
