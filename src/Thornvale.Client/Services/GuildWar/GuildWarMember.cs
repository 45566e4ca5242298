namespace Thornvale.Client.Services.GuildWar;

/// <summary>A row of the war's members.</summary>
public sealed record GuildWarMember
{
    public ProfileInfo ProfileInfo { get; init; } = new();
    public GuildMemberRank Rank { get; init; }
    public Gender RankGender { get; init; }
    public int UserId { get; init; }
    public long Power { get; init; }
    public bool HasLeftGuild { get; init; }
    public long LastActivityTimestamp { get; init; }
    public MemberParticipationStatus MemberParticipationStatus { get; init; }
}
