namespace Thornvale.Client.Services.GuildWar;

public sealed partial class GuildWarService
{
    /// <summary>He puts squads on all fields that stand empty when the war begins.</summary>
    public bool HasComputedLeader => guild.AdminUserId < 0;

    public bool IsParticipating() => IsMemberParticipating(CurrentUserId);

    public bool IsMemberParticipating(int userId)
    {
        var status = Details.MembersParticipatedStatus;
        if (CurrentPhase > WarPhase.PRE_SIGN_UP)
            return (_ourGuildInfo?.UsersParticipateStatus.TryGetValue(userId, out var inWar) == true ? inWar
                : status.GetValueOrDefault(userId, MemberParticipationStatus.INACTIVE)) == MemberParticipationStatus.ACTIVE;
        // Who has fought in this cycle for another guild waits for the next one.
        return status.GetValueOrDefault(userId) == MemberParticipationStatus.ACTIVE && guilds.GetMemberDetails(userId) is { } member &&
            (member.LastWarIndex < 1 || member.LastWarIndex != Details.CurrentWarIndex);
    }

    public int GetActiveParticipatingUsersCount() => guild.MembersIds.Count(IsMemberParticipating);

    /// <summary>Enough members take part, and it is not too late.</summary>
    public bool CanSignUpForWar() => CurrentPhase <= WarPhase.POST_SIGN_UP && GetActiveParticipatingUsersCount() >= config.GuildWarConfig.MinMembersToSignUpForWar;

    public WarActionResult CanCaptureField() => IsParticipating() ? WarActionResult.OK : WarActionResult.NOT_PARTICIPATING;

    /// <summary>Those who take part first, then the other members of the guild.</summary>
    public List<GuildWarMember> GetMembers()
    {
        var members = CurrentPhase == WarPhase.WAR
            ? [.. (_ourGuildInfo?.Players ?? []).Select(FromWar).OfType<GuildWarMember>()]
            : Details.MembersParticipatedStatus.Select(member => FromGuild(member.Key, member.Value)).OfType<GuildWarMember>().ToList();
        var known = members.Select(member => member.UserId).ToHashSet();
        members.AddRange(guild.MembersIds.Where(id => !known.Contains(id)).Select(id => FromGuild(id, MemberParticipationStatus.ACTIVE)).OfType<GuildWarMember>());
        return members;
    }

    GuildWarMember? FromWar(Member player) => guilds.GetMemberDetails(player.UserId) is not { } member ? null : new()
    {
        ProfileInfo = GetPlayerDetails(player.UserId).Profile, Rank = member.Rank, RankGender = member.RankGender, UserId = player.UserId,
        Power = player.Score.TeamPower, LastActivityTimestamp = _ourGuildInfo!.PlayersLastActivity.GetValueOrDefault(player.UserId),
    };

    GuildWarMember? FromGuild(int userId, MemberParticipationStatus status)
    {
        if (guilds.GetMemberDetails(userId) is not { } member) return null;
        var details = userDetails.GetUserDetails(userId, UserDetails.Sections.BaseInfo, UserDetails.Sections.Top5Heroes);
        return new()
        {
            ProfileInfo = ProfileInfo.FromUserDetailsBaseInfo(details.BaseInfo!), Rank = member.Rank, RankGender = member.RankGender, UserId = userId,
            Power = details.Top5Heroes!.Power, LastActivityTimestamp = member.LastActivityTimestamp, MemberParticipationStatus = status,
        };
    }

    /// <summary>Whoever has a squad in the war, of either guild. Somebody who has left is remembered by the guild.</summary>
    public Member GetPlayerDetails(int playerId)
    {
        if (guild.MembersIds.Contains(playerId))
        {
            var details = userDetails.GetUserDetails(playerId, UserDetails.Sections.BaseInfo, UserDetails.Sections.Top5Heroes);
            return new()
            {
                UserId = playerId, Username = details.BaseInfo!.Username, Score = new() { TeamPower = details.Top5Heroes!.Power },
                Profile = ProfileInfo.FromUserDetailsBaseInfo(details.BaseInfo),
            };
        }
        var fighters = new[] { _ourGuildInfo, _opponentGuildInfo }.SelectMany(info => info?.Players ?? []);
        if (fighters.FirstOrDefault(player => player.UserId == playerId) is { } player) return player;
        if (Details.LeftMemberInfos.TryGetValue(playerId, out var left) && left.ProfileInfo is { } profile)
            return new() { Profile = profile, UserId = playerId, Username = profile.Username, Score = new() { TeamPower = left.Power, UserLevel = profile.Level } };
        return Unknown();
    }

    static Member Unknown()
    {
        const string Name = "unknown-user";
        var avatar = new ProfileAvatar
        {
            Type = ProfileAvatarType.SPECIAL, AvatarName = "guild_wars_beta_avatar", BackgroundName = "profile_avatar_green_background",
        };
        return new() { Username = Name, Profile = new() { Username = Name, UserId = 1, Level = 1, Avatar = avatar } };
    }
}
