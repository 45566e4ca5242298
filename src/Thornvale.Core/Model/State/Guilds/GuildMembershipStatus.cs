namespace Thornvale.Core.Model.State;

/// <summary>The player's requests to join guilds, by guild id.</summary>
[JsonConverter(typeof(GuildMembershipStatusConverter))]
public class GuildMembershipStatus
{
    public Dictionary<string, MembershipStatus> Statuses { get; set; } = [];
}

public class MembershipStatus
{
    [JsonProperty("status")] public string Status { get; set; } = "";
    [JsonProperty("joinRequestTimestamp")] public long JoinRequestTimestamp { get; set; }
}

sealed class GuildMembershipStatusConverter : PartConverter<GuildMembershipStatus, Dictionary<string, MembershipStatus>>
{
    protected override void Fill(GuildMembershipStatus part, Dictionary<string, MembershipStatus> json) => part.Statuses = json;
    protected override Dictionary<string, MembershipStatus> ToJson(GuildMembershipStatus part) => part.Statuses;
}
