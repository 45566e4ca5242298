namespace Thornvale.Server.Maps;

/// <summary>Opens each rift on its days of the week. Whoever has paid may stay for as long as he paid for.</summary>
sealed class RiftDays(GameClock clock) : Renewal
{
    static readonly Dictionary<string, (DayOfWeek First, int Count)> Days = new()
    {
        ["stardust_red"] = (DayOfWeek.Monday, 1),
        ["stardust_green"] = (DayOfWeek.Tuesday, 1),
        ["stardust_blue"] = (DayOfWeek.Wednesday, 1),
        ["stardust_yellow"] = (DayOfWeek.Thursday, 1),
        ["stardust_purple"] = (DayOfWeek.Friday, 1),
        ["moondust"] = (DayOfWeek.Saturday, 2),
    };

    public override void Renew(PlayerRequest player)
    {
        foreach (var (mapId, days) in Days)
        {
            if (player.State.NormalRegions.GetRegion(mapId) is not { } rift) continue;
            var open = clock.Weekdays(player.Now, days.First, days.Count);
            var latest = rift.UnlockedByPlayer ? player.Now + (player.Config.RegionsMapConfig.GetRegion(mapId)?.UnlockTime ?? 0) : open.End;
            if (GameClock.IsAhead(rift.EndTimestamp, player.Now, latest)) continue;
            rift = player.Change(s => s.NormalRegions).GetRegion(mapId)!;
            (rift.StartTimestamp, rift.EndTimestamp, rift.UnlockedByPlayer) = (open.Start, open.End, false);
        }
    }
}
