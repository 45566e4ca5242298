namespace Thornvale.Server.Guilds;

/// <summary>A guild has answered the player's request to join.</summary>
[StoredAs("GuildAnswer")]
sealed record GuildAnswer(string Id, string Name, string Banner, bool Accepted);

sealed class GuildAnswers(GuildMembers members) : Deed<GuildAnswer>
{
    protected override void Reach(PlayerRequest receiver, GuildAnswer answer)
    {
        var isIn = members.GuildOf(receiver.PlayerId) == answer.Id;
        if (answer.Accepted && isIn)
        {
            Belonging.Set(receiver, answer.Id);
            receiver.Notify(new JoinedAGuildNotificationDetails
            {
                Type = NotificationType.JOINED_A_GUILD, GuildId = answer.Id, GuildName = answer.Name, GuildBanner = answer.Banner,
            });
        }
        else if (!isIn) Belonging.Note(receiver, answer.Id, Belonging.Rejected);
        receiver.Tell<ClanJoinRespondedMessage>(receiver.PlayerId, new ClanJoinRespondedResponse { accept = answer.Accepted });
    }
}

/// <summary>The player was sent away.</summary>
[StoredAs("GuildFarewell")]
sealed record GuildFarewell(string Id, string Name, string Banner, string Reason);

sealed class GuildFarewells : Deed<GuildFarewell>
{
    protected override void Reach(PlayerRequest receiver, GuildFarewell farewell)
    {
        if (receiver.State.ClanId == farewell.Id) Belonging.Set(receiver, "");
        receiver.Notify(new GuildKickedNotificationDetails
        {
            Type = NotificationType.KICKED_FROM_GUILD, GuildId = farewell.Id, GuildName = farewell.Name, Banner = farewell.Banner, Reason = farewell.Reason,
        });
        receiver.Tell<GuildKickedMessage>(receiver.PlayerId, new GuildKickedMessage.Response { Reason = farewell.Reason });
    }
}

/// <summary>Somebody would like to join the player's guild.</summary>
[StoredAs("GuildApplication")]
sealed record GuildApplication(int Applicant);

sealed class GuildApplications : Deed<GuildApplication>
{
    protected override void Reach(PlayerRequest receiver, GuildApplication application)
    {
        receiver.NotifyOnce(NotificationType.NEW_GUILD_JOIN_REQUEST);
        receiver.Tell<GuildJoinRequestedMessage>(receiver.PlayerId);
    }
}

/// <summary>The chests of a titan that nobody could open any more in the guild.</summary>
/// <param name="GoneGuild">It has paid for today's titan at once, since no people are left there.</param>
[StoredAs("TitanChests")]
sealed record TitanChests(int Rank, int OwnTier, int GuildTier, string GoneGuild = "");

sealed class TitanChestsArrive(Titans titans) : Deed<TitanChests>
{
    protected override void Reach(PlayerRequest receiver, TitanChests chests)
    {
        foreach (var prize in titans.OwnPrizes(chests.OwnTier, chests.Rank).Concat(titans.GuildPrizes(chests.GuildTier, chests.Rank)))
            Prizes.Send(receiver, prize, WaitingRewardType.GUILD);
        // It begins anew with another titan: who comes back is not paid twice.
        if (chests.GoneGuild != "" && receiver.Memory<TitanMemory>().Guild == chests.GoneGuild) TitanMemory.Note(receiver, TitanMemory.GoneGuild);
    }
}

/// <summary>What the shields of the day before have brought somebody who has left before he took it.</summary>
[StoredAs("ShieldPrize")]
sealed record ShieldPrize(int Tier);

sealed class ShieldPrizeArrives : Deed<ShieldPrize>
{
    protected override void Reach(PlayerRequest receiver, ShieldPrize shields)
    {
        foreach (var prize in receiver.Config.GuildCheckInRewardsConfig.GetReached(shields.Tier)?.Rewards ?? [])
            Prizes.Send(receiver, prize, WaitingRewardType.GUILD);
    }
}
