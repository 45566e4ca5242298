namespace Thornvale.Core.Model.State;

/// <summary>A player in short, as older records carry him.</summary>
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

/// <summary>A player in short, as the details of users carry him.</summary>
public class UserDetailsBaseInfo
{
    public int UserId { get; set; }
    public string Username { get; set; } = "";
    public ProfileAvatar? Avatar { get; set; }
    public int Level { get; set; }
    public int Prestige { get; set; }
    public string GuildId { get; set; } = "";
    public long CurrentGuildJoinRequestTimestamp { get; set; }
    public string CurrentLeagueId { get; set; } = "";
    public string[] Tags { get; set; } = [];
    public long LastActivityTimestamp { get; set; }
    public bool IsOnline { get; set; }
}
