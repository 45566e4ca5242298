namespace Thornvale.Client.Services.Guilds;

/// <summary>A member of any guild, as lists show him.</summary>
public class MemberData
{
    public UserDetailsBaseInfo UserDetailsBaseInfo { get; set; } = new();
    public UserDetailsTop5Heroes UserDetailsTop5Heroes { get; set; } = new();
    public long LastActivityTimestamp { get; set; }
    public GuildMemberRank Rank { get; set; }
    public Gender RankGender { get; set; }

    public int UserId => UserDetailsBaseInfo.UserId;

    /// <summary>More is known of him.</summary>
    public void Update(UserDetails details)
    {
        UserDetailsBaseInfo = details.BaseInfo ?? UserDetailsBaseInfo;
        UserDetailsTop5Heroes = details.Top5Heroes ?? UserDetailsTop5Heroes;
        LastActivityTimestamp = Math.Max(LastActivityTimestamp, UserDetailsBaseInfo.LastActivityTimestamp);
    }
}
