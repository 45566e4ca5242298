namespace Thornvale.Server.Pvp;

/// <summary>Chests for so many battles a day, won or lost. What was not taken waits for the player's next visit.</summary>
public sealed class PvpChests(GameWorld world, GameClock clock, Prizes prizes)
{
    Dictionary<int, List<RewardItem>> Chests => world.Economy.Arena.DailyChests;

    /// <summary>The chests are closed again with each morning.</summary>
    public void Renew(PlayerRequest player)
    {
        if (clock.IsAhead(player.State.ArenaDailyChestsData.ResetTimestamp)) return;
        player.Change(s => s.ArenaDailyChestsData).ResetTimestamp = clock.Tomorrow;
        var (memory, today) = (player.Remember<PvpMemory>(), clock.DayOf(player.Now));
        if (memory.Day == today) return;
        memory.LeftChests = [.. memory.LeftChests, .. Chests.Keys.Where(threshold => threshold <= memory.Battles && !memory.ClaimedChests.Contains(threshold))];
        (memory.Day, memory.Battles, memory.ClaimedChests) = (today, 0, []);
    }

    public GetPvpDailyChestsMessage.Response Show(PlayerRequest player)
    {
        var memory = player.Memory<PvpMemory>();
        return new()
        {
            Progress = Math.Min(memory.Battles, Chests.Keys.Max()),
            MaxProgress = Chests.Keys.Max(),
            Chests =
            [
                .. Chests.OrderBy(chest => chest.Key).Select(chest => new DailyArenaThresholdChest
                {
                    Threshold = chest.Key, Rewards = chest.Value, Claimed = memory.ClaimedChests.Contains(chest.Key),
                    CanBeClaimed = memory.Battles >= chest.Key && !memory.ClaimedChests.Contains(chest.Key),
                }),
            ],
            HasWaitingRewardsFromPreviousDay = memory.LeftChests.Count > 0,
        };
    }

    public List<RewardItem> Claim(PlayerRequest player, int threshold)
    {
        var memory = player.Remember<PvpMemory>();
        if (!Chests.TryGetValue(threshold, out var chest) || memory.Battles < threshold || !memory.ClaimedChests.Add(threshold))
            throw new RequestRefused(ServerError.NOT_ALLOWED, "This chest is closed.");
        return prizes.Give(player, [.. chest.Select(prize => prize.Clone())], WaitingRewardType.ARENA);
    }

    public List<RewardItem> ClaimLeft(PlayerRequest player)
    {
        var memory = player.Remember<PvpMemory>();
        if (memory.LeftChests.Count == 0) throw new RequestRefused(ServerError.NOT_ALLOWED, "Nothing is left from earlier days.");
        var left = memory.LeftChests.Where(Chests.ContainsKey).SelectMany(threshold => Chests[threshold]).Select(prize => prize.Clone()).ToArray();
        memory.LeftChests = [];
        return prizes.Give(player, left, WaitingRewardType.ARENA);
    }
}
