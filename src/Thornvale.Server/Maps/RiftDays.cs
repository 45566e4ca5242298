using Thornvale.Server.Players;

namespace Thornvale.Server.Maps;

/// <summary>Opens each rift on its days of the week. Whoever has paid may stay for as long as he paid for.</summary>
sealed class RiftDays(GameClock clock) : Renewal
{
    static readonly Dictionary<string, DayOfWeek[]> Days = new()
    {
        ["stardust_red"] = [DayOfWeek.Monday],
        ["stardust_green"] = [DayOfWeek.Tuesday],
        ["stardust_blue"] = [DayOfWeek.Wednesday],
        ["stardust_yellow"] = [DayOfWeek.Thursday],
        ["stardust_purple"] = [DayOfWeek.Friday],
        ["moondust"] = [DayOfWeek.Saturday, DayOfWeek.Sunday],
    };

    public override void Renew(PlayerRequest player)
    {
        foreach (var (mapId, days) in Days)
        {
            if (player.State.NormalRegions.GetRegion(mapId) is not { } rift || rift.EndTimestamp > player.Now) continue;
            var first = clock.DayOf(player.Now);
            while (!days.Contains(first.DayOfWeek)) first = first.AddDays(1);
            var last = first;
            while (days.Contains(last.DayOfWeek)) last = last.AddDays(1);
            rift = player.Change(s => s.NormalRegions).GetRegion(mapId)!;
            (rift.StartTimestamp, rift.EndTimestamp, rift.UnlockedByPlayer) = (clock.StartOf(first), clock.StartOf(last), false);
        }
    }
}
