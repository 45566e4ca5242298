using Thornvale.Server.Guilds;

namespace Thornvale.Server.Routes.Guilds;

/// <summary>The player hangs up his second shield of the day.</summary>
sealed class CheckIn(GuildBook guilds, GuildLife life, GameClock clock) : Route<BaseRequestMsg>, ISharing
{
    public override string Name => NameOf<GuildCheckInMessage>();

    protected override void Handle(PlayerRequest player, BaseRequestMsg request)
    {
        var guild = guilds.Mine(player);
        CompanyHabits.HangUp(guild, player.PlayerId, player.Now, own: false); // a leader may have taken him in while he was here already
        if (!CompanyHabits.HangUp(guild, player.PlayerId, player.Now, own: true))
            throw new RequestRefused(ServerError.LIMIT_REACHED, "Your shield hangs there already.");
        guild.CheckIns[player.PlayerId] = guild.CheckIns.GetValueOrDefault(player.PlayerId) + 1;
        if (!clock.IsAhead(player.Memory<CheckInDay>().Until))
        {
            player.Remember<CheckInDay>().Until = clock.Tomorrow;
            player.Did("make_check_in");
        }
        life.Promote(guild, player.PlayerId);
        guilds.Save(player, guild);
    }

    /// <summary>The day counts once, also for whoever goes to another guild and finds no shield of his there.</summary>
    [StoredAs("CheckInDay")]
    sealed class CheckInDay
    {
        public long Until { get; set; }
    }
}

/// <summary>What yesterday's shields have brought.</summary>
sealed class ClaimCheckInReward(GuildBook guilds, Prizes prizes) : Route<BaseRequestMsg, GuildClaimRewardMessage.Response>, ISharing
{
    public override string Name => NameOf<GuildClaimRewardMessage>();

    protected override GuildClaimRewardMessage.Response Handle(PlayerRequest player, BaseRequestMsg request)
    {
        var guild = guilds.Mine(player);
        var shields = guild.Details.CheckInRewards;
        if (shields.MemberClaimed.Contains(player.PlayerId) || player.Config.GuildCheckInRewardsConfig.GetReached(shields.PreviousTier) is not { } reward)
            throw new RequestRefused(ServerError.NOT_FOUND, "Nothing waits for you.");
        shields.MemberClaimed.Add(player.PlayerId);
        guilds.Save(player, guild);
        return new() { Prizes = prizes.Give(player, reward.Rewards, WaitingRewardType.GUILD) };
    }
}
