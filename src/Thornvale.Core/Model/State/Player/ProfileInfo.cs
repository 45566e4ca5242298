namespace Thornvale.Core.Model.State;

/// <summary>A player in short.</summary>
public class ProfileInfo
{
    public string Username { get; set; } = "";
    public int UserId { get; set; }
    public ProfileAvatar? Avatar { get; set; }
    public int Level { get; set; }
    public int Prestige { get; set; }
    public string CurrentLeagueId { get; set; } = "";
    public string[] Tags { get; set; } = [];

    public static ProfileInfo FromUserDetailsBaseInfo(UserDetailsBaseInfo details) => new()
    {
        Username = details.Username,
        UserId = details.UserId,
        Avatar = details.Avatar,
        Level = details.Level,
        Prestige = details.Prestige,
        CurrentLeagueId = details.CurrentLeagueId,
        Tags = details.Tags,
    };
}

/// <summary>The same as the details of users carry it, with what changes by the minute.</summary>
public class UserDetailsBaseInfo : ProfileInfo
{
    public string GuildId { get; set; } = "";
    public long CurrentGuildJoinRequestTimestamp { get; set; }
    public long LastActivityTimestamp { get; set; }
    public bool IsOnline { get; set; }
}
