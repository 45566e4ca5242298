namespace Thornvale.Core.Model.State;

/// <summary>What a guild keeps about a member.</summary>
public class MemberDetails
{
    public long LastActivityTimestamp { get; set; }
    public GuildMemberRank Rank { get; set; }
    public Gender RankGender { get; set; }
    public long LastRulesReadTimestamp { get; set; }
    public int LastWarIndex { get; set; }
}

/// <summary>A member as others see him.</summary>
public class Member
{
    [JsonProperty("username")] public string Username { get; set; } = "";
    [JsonProperty("userId")] public int UserId { get; set; }
    [JsonProperty("joinRequestTimestamp")] public long JoinRequestTimestamp { get; set; }
    [JsonProperty("score")] public GuildScore Score { get; set; } = new();
    [JsonProperty("profileInfo")] public ProfileInfo Profile { get; set; } = new();
}
