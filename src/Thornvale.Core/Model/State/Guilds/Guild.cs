using Newtonsoft.Json;
using Thornvale.Core.Model.Json;

namespace Thornvale.Core.Model.State;

/// <summary>A guild as lists show it.</summary>
public class Guild
{
    [JsonProperty("id")]
    public string Id { get; set; } = "";
    [JsonProperty("name")]
    public string Name { get; set; } = "";
    [JsonProperty("adminUserId")]
    public int AdminId { get; set; }
    [JsonProperty("guildPower")]
    public int GuildPower { get; set; }
    [JsonProperty("description")]
    public string Description { get; set; } = "";
    [JsonProperty("type")]
    public GuildType Type { get; set; }
    [JsonProperty("avatar")]
    public string Banner { get; set; } = "";
    [JsonProperty("countryCode")]
    public string CountryCode { get; set; } = "";
    [JsonProperty("membersCount")]
    public int MembersCount { get; set; }
    [JsonProperty("maxMembers")]
    public int MaxMembers { get; set; }
    [JsonProperty("joinConditions")]
    public JoinConditions JoinConditions { get; set; }
    [JsonProperty("previousCheckInTier")]
    public int PreviousCheckInTier { get; set; }
    [JsonProperty("nextCheckInRewardTimestamp")]
    public long NextCheckInRewardTimestamp { get; set; }
}

[JsonConverter(typeof(StringOptionalEnumConverter<GuildType>))]
public enum GuildType
{
    UNDEFINED,
    Open,
    InviteOnly,
}

public struct JoinConditions
{
    [JsonProperty("commanderLevel")]
    public int CommanderLevel { get; set; }
}
