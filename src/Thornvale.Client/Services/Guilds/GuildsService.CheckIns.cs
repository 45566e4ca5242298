namespace Thornvale.Client.Services.Guilds;

public sealed partial class GuildsService
{
    /// <summary>The player has not done it today.</summary>
    public bool CanCheckIn => guild.CheckInData.GetValueOrDefault(account.UserId) is not { MemberCheckIn.CheckedIn: true };

    /// <summary>Yesterday's check-ins have brought a reward that the player has not taken.</summary>
    public bool IsCheckInRewardReady => IsGuildSynchronized && IsInGuild && !guild.CheckInRewards.MemberClaimed.Contains(account.UserId)
        && IsCheckInReachAnyTier(guild.CheckInRewards.PreviousTier);

    /// <param name="reachTier">Shields that the guild has hung up in a day.</param>
    public bool IsCheckInReachAnyTier(int reachTier) => config.GuildCheckInRewardsConfig.GetReached(reachTier) != null;

    /// <summary>The shields that a member has hung up. Day 1 is today, 2 is yesterday.</summary>
    public int GetCheckInCount(int userId, int fromDay, int toDay)
    {
        var count = 0;
        if (fromDay == 1 && guild.CheckInData.TryGetValue(userId, out var today))
            count += (today.DailyCheckIn.CheckedIn ? 1 : 0) + (today.MemberCheckIn.CheckedIn ? 1 : 0);
        if (toDay < 3) return count;
        var skipped = Math.Max(0, fromDay + guild.CheckInHistory.Count - toDay);
        return count + guild.CheckInHistory.Skip(skipped).Sum(day => day.MembersCheckInCount.GetValueOrDefault(userId));
    }
}
