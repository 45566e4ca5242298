namespace Thornvale.Server.Days;

/// <summary>How long players have played today, as their clients tell, and the prizes for it. What was earned and not taken waits in the inbox.</summary>
public sealed class PlaytimeClock(GameClock clock, Prizes prizes)
{
    const int Minute = 60;

    /// <summary>Clients report each minute: so much may be missing when the day ends.</summary>
    const int Unreported = Minute + 1;

    public void Renew(PlayerRequest player)
    {
        if (GameClock.IsAhead(player.State.PlaytimeRewards.EndTimestamp, player.Now, clock.Day)) return;
        var claimed = player.State.PlaytimeRewards.ClaimedRewards;
        foreach (var tier in player.Config.PlaytimeRewardsConfig.Rewards.Where(tier => IsEarned(player, tier, Unreported) && !claimed.Contains(tier.Id)))
            foreach (var prize in PrizesOf(player, tier)) Prizes.Send(player, prize, WaitingRewardType.UNDEFINED);
        var today = player.Change(s => s.PlaytimeRewards);
        (today.Id, today.EndTimestamp, today.SyncedTime, today.ClaimedRewards) = (clock.DayOf(player.Now).DayNumber, clock.Day(player.Now).End, 0, []);
        player.Remember<LastReport>().At = player.Now;
    }

    /// <summary>Nobody has played for longer than the time that has passed since he last said so.</summary>
    public int Report(PlayerRequest player, int period, int seconds)
    {
        var state = player.State.PlaytimeRewards;
        var passed = player.Now - player.Memory<LastReport>().At;
        if (period != state.Id || seconds <= 0 || passed <= 0) return state.SyncedTime; // of yesterday, or nothing new
        player.Remember<LastReport>().At = player.Now;
        return player.Change(s => s.PlaytimeRewards).SyncedTime += (int)Math.Min(seconds, passed);
    }

    public (RewardItem Prize, RewardItem? PrimePrize) Claim(PlayerRequest player, int tierId)
    {
        var tier = player.Config.PlaytimeRewardsConfig.GetRewardWithId(tierId) ?? throw new RequestRefused(ServerError.NOT_FOUND, "There is no such prize.");
        var state = player.State.PlaytimeRewards;
        if (state.ClaimedRewards.Contains(tierId)) throw new RequestRefused(ServerError.NOT_ALLOWED, "You have had this prize.");
        if (!IsEarned(player, tier)) throw new RequestRefused(ServerError.NOT_ALLOWED, "Play a little longer first.");
        player.Change(s => s.PlaytimeRewards).ClaimedRewards = [.. state.ClaimedRewards, tierId];
        var given = PrizesOf(player, tier).Select(prize => prizes.Give(player, [prize])[0]).ToArray();
        return (given[0], given.ElementAtOrDefault(1));
    }

    static bool IsEarned(PlayerRequest player, PlaytimeReward tier, int unreported = 0) =>
        player.State.PlaytimeRewards.SyncedTime + unreported >= tier.Time * Minute;

    static RewardItem[] PrizesOf(PlayerRequest player, PlaytimeReward tier) =>
        player.State.Commander.VipBoost is { Active: true } ? [tier.Reward, tier.PrimeReward] : [tier.Reward];

    [StoredAs("LastReport")]
    sealed class LastReport
    {
        public long At { get; set; }
    }
}

sealed class NewPlaytime(PlaytimeClock playtime) : Renewal
{
    public override void Renew(PlayerRequest player) => playtime.Renew(player);
}
