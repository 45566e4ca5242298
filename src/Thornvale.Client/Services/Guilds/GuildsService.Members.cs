namespace Thornvale.Client.Services.Guilds;

public sealed partial class GuildsService
{
    public bool CanManageJoinRequests => IsActionPossible(GuildAction.MANAGE_JOIN_REQUESTS);

    /// <summary>Somebody has asked to join since the player last looked, and no other leader has answered everybody meanwhile.</summary>
    public bool HasNewJoinRequest => CanManageJoinRequests && guild.InternalDetails.PendingRequestsIds.Length > 0
        && gamestate.NotificationCollection.Has(NotificationType.NEW_GUILD_JOIN_REQUEST);

    /// <summary>The leader has written something that the player has not read yet.</summary>
    public bool ShouldNotifyAboutMessage => guild.LeaderMessageNotifications.Contains(account.UserId);
    public bool ShouldNotifyAboutWarMessage => guild.WarMessageNotifications.Contains(account.UserId);

    public bool IsCurrentUser(int userId) => userId == account.UserId;
    public bool IsMemberOnline(int userId) => guild.OnlineMembers.Contains(userId);
    public bool IsMemberExist(int userId) => guild.MembersIds.Contains(userId);

    public MemberDetails? GetMemberDetails(int userId) => guild.MembersDetails.GetValueOrDefault(userId);
    public MemberDetails? GetCurrentMemberDetails() => GetMemberDetails(account.UserId);

    /// <summary>Null for somebody who is no member.</summary>
    public RankInfo? GetRankInfo(int userId) => GetMemberDetails(userId) is { } member ? GetRankInfo(member.Rank) : null;
    public RankInfo GetRankInfo(GuildMemberRank rank) => config.GuildsConfig.GetRankInfo(rank);

    /// <summary>Whether the player's rank permits it.</summary>
    public bool IsActionPossible(GuildAction action) => IsInGuild && GetRankInfo(account.UserId)?.HasPermission(action) == true;

    /// <summary>Whether the player's rank permits it with that member.</summary>
    public bool IsActionPossible(GuildAction action, int userId) => GetMemberDetails(userId) is { } member && IsActionPossible(action, member.Rank);

    /// <summary>Whether the player's rank permits it with members of that rank.</summary>
    public bool IsActionPossible(GuildAction action, GuildMemberRank rank) =>
        IsInGuild && GetRankInfo(account.UserId)?.HasPermission(action, GetRankInfo(rank).Family) == true;

    /// <summary>Members stand by it, the highest first: the player, the leader, then by family of ranks and power.</summary>
    public int MemberOrder(int userId)
    {
        if (IsCurrentUser(userId)) return int.MaxValue;
        var rank = GetRankInfo(userId);
        if (rank?.Id == GuildMemberRank.LEADER) return int.MaxValue - 1;
        return userDetails.GetUserDetails(userId, UserDetails.Sections.Top5Heroes).Top5Heroes!.Power + (int)(rank?.Family ?? 0) * 1_000_000;
    }

    /// <summary>A member of this guild or another one, as far as he is known by now.</summary>
    public MemberData GetMemberData(int userId, GuildDetails ofGuild)
    {
        var details = userDetails.GetUserDetails(userId, UserDetails.Sections.BaseInfo, UserDetails.Sections.Top5Heroes);
        var member = ofGuild.MembersDetails.GetValueOrDefault(userId);
        return new()
        {
            UserDetailsBaseInfo = details.BaseInfo!,
            UserDetailsTop5Heroes = details.Top5Heroes!,
            LastActivityTimestamp = Math.Max(details.BaseInfo!.LastActivityTimestamp, member?.LastActivityTimestamp ?? 0),
            Rank = member?.Rank ?? default,
            RankGender = member?.RankGender ?? default,
        };
    }
}
