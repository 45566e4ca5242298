using Thornvale.Server.Company;
using Thornvale.Server.Guilds;

namespace Thornvale.Server.Routes.Guilds;

/// <summary>The player joins an open guild, or asks the others.</summary>
sealed class JoinGuild(GuildBook guilds) : Route<GuildJoinRequest, GuildJoinMessage.Response>, ISharing
{
    const int MostRequests = 10;

    protected override GuildJoinMessage.Response Handle(PlayerRequest player, GuildJoinRequest request)
    {
        if (player.State.ClanId != "") throw new RequestRefused(ServerError.NOT_ALLOWED, "You belong to a guild already.");
        var guild = guilds.Find(request.ClanId, player.Now);
        if (guild.Details.JoinConditions.CommanderLevel > player.State.Commander.HighestLevel)
            throw new RequestRefused(ServerError.NOT_ALLOWED, "This guild wants more experienced members.");
        if (!guild.HasRoom) throw new RequestRefused(ServerError.MaxAmountOfMembers, "This guild is full.");
        if (guild.IsOpenTo(player.PlayerId))
        {
            guilds.Enter(player, guild, player.PlayerId);
            Belonging.Set(player, guild.Id);
        }
        else if (!guild.Requests.ContainsKey(player.PlayerId))
        {
            if (player.State.GuildMembershipStatus.Statuses.Values.Count(status => status.Status == Belonging.Pending) >= MostRequests)
                throw new RequestRefused(ServerError.LIMIT_REACHED, "First wait for the others.");
            guilds.Apply(player, guild, player.PlayerId);
            Belonging.Note(player, guild.Id, Belonging.Pending);
        }
        guilds.Save(player, guild);
        return new() { Details = guild.Public };
    }
}

sealed class CancelJoining(GuildBook guilds) : Route<GuildJoinCancelMessage.Request>, ISharing
{
    protected override void Handle(PlayerRequest player, GuildJoinCancelMessage.Request request)
    {
        Belonging.Note(player, request.ClanId, status: null);
        var guild = guilds.Find(request.ClanId, player.Now);
        if (guild.Requests.Remove(player.PlayerId)) guilds.Save(player, guild);
    }
}

/// <summary>A member decides who may join.</summary>
sealed class AnswerJoining(GuildBook guilds) : Route<GuildJoinResponseRequest>, ISharing
{
    protected override void Handle(PlayerRequest player, GuildJoinResponseRequest request)
    {
        var guild = guilds.Mine(player, GuildAction.MANAGE_JOIN_REQUESTS);
        guilds.Answer(player, guild, request.userId, request.accept);
        guilds.Save(player, guild);
    }
}

sealed class LeaveGuild(GuildBook guilds) : Route<GuildLeaveMessage.Request>, ISharing
{
    protected override void Handle(PlayerRequest player, GuildLeaveMessage.Request request)
    {
        var guild = guilds.Mine(player);
        guilds.Leave(player, guild, player.PlayerId);
        Belonging.Set(player, "");
    }
}

sealed class KickMember(GuildBook guilds) : Route<GuildKickMessage.Request, GuildKickMessage.Response>, ISharing
{
    const int LongestReason = 180;

    protected override GuildKickMessage.Response Handle(PlayerRequest player, GuildKickMessage.Request request)
    {
        var guild = guilds.Mine(player);
        if (request.UserId == player.PlayerId || !guild.Details.MembersDetails.TryGetValue(request.UserId, out var member))
            throw new RequestRefused(ServerError.NOT_FOUND, "He is no member any more.");
        GuildBook.Require(player, guild, GuildAction.KICK_MEMBER, member.Rank);
        if (request.Reason.Length > LongestReason) throw new RequestRefused(ServerError.LIMIT_REACHED, "Nobody reads so much.");
        guild.Unwanted.Add(request.UserId);
        if (!ComputedPlayers.Has(request.UserId)) player.Do(request.UserId, new GuildFarewell(guild.Id, guild.Details.Name, guild.Details.Banner, request.Reason));
        guilds.Leave(player, guild, request.UserId, isSentAway: true);
        return new();
    }
}

/// <summary>A member gets another rank, or the leader hands his own over.</summary>
sealed class ChangeMemberRank(GuildBook guilds) : Route<GuildChangeMemberRankMessage.Request>, ISharing
{
    protected override void Handle(PlayerRequest player, GuildChangeMemberRankMessage.Request request)
    {
        var guild = guilds.Mine(player);
        if (!guild.Details.MembersDetails.TryGetValue(request.userId, out var member)) throw new RequestRefused(ServerError.NOT_FOUND, "He is no member any more.");
        GuildBook.Require(player, guild, GuildAction.GRANT_RANK, member.Rank);
        GuildBook.Require(player, guild, GuildAction.GRANT_RANK, request.rank);
        if (request.rank == GuildMemberRank.LEADER && request.userId != guild.Details.AdminUserId)
        {
            if (!request.swapRank || guild.Details.AdminUserId != player.PlayerId)
                throw new RequestRefused(ServerError.NOT_ALLOWED, "A guild has one leader, who hands his place over himself.");
            GuildLife.Lead(guild, request.userId);
        }
        else if (request.rank != member.Rank)
        {
            if (member.Rank == GuildMemberRank.LEADER) throw new RequestRefused(ServerError.NOT_ALLOWED, "A guild needs a leader.");
            if (player.Config.GuildsConfig.GetRankInfo(request.rank).Limit is > 0 and var limit && guild.CountOf(request.rank) >= limit)
                throw new RequestRefused(ServerError.LIMIT_REACHED, "There is no place of this rank.");
            member.Rank = request.rank;
        }
        member.RankGender = request.rankGender;
        guilds.Save(player, guild);
    }
}
