namespace Thornvale.Core.Model.State;

/// <summary>What everybody may know of a guild.</summary>
public abstract class GuildProfile
{
    [JsonProperty("id")] public string Id { get; set; } = "";
    [JsonProperty("name")] public string Name { get; set; } = "";
    [JsonProperty("description")] public string Description { get; set; } = "";
    [JsonProperty("avatar")] public string Banner { get; set; } = "";
    [JsonProperty("countryCode")] public string CountryCode { get; set; } = "";
    [JsonProperty("type")] public GuildType Type { get; set; }
    [JsonProperty("joinConditions")] public JoinConditions JoinConditions { get; set; }
    [JsonProperty("membersCount")] public int MembersCount { get; set; }
    [JsonProperty("maxMembers")] public int MaxMembers { get; set; }
}
