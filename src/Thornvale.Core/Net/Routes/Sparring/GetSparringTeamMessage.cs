/*
 * Fetches a sparring team by its string id; the response wraps a SparringTeam, whose JSON keys are
 * pinned by attributes and so survive a rename of the C# properties.
 */
namespace Thornvale.Core.Net.Routes;

public class GetSparringTeamMessage : ResponseOnlyMessage<GetSparringTeamMessage.Request, GetSparringTeamMessage.Response>
{
    public override string Name => "sparring/GetTeam";

    public class Request : BaseRequestMsg
    {
        [JsonProperty("team_id")] public string TeamId { get; set; } = "";
    }

    public class Response : BaseResponseMsg
    {
        /// <summary>
        /// Nullable with no initializer, so a reply can carry no team; check it before reading
        /// Heroes or Dragon.
        /// </summary>
        [JsonProperty("sparring_team")] public SparringTeam? SparringTeam { get; set; }
    }
}

public class SparringTeam
{
    [JsonProperty("id")] public string TeamId { get; set; } = "";
    [JsonProperty("owner_id")] public int OwnerId { get; set; }
    [JsonProperty("heroes")] public List<PvpSimpleHero> Heroes { get; set; } = [];
    [JsonProperty("dragon")] public SimpleDragon? Dragon { get; set; }
    /// <summary>
    /// The leader is given here as an index, while SetSparringTeamMessage sends a leader_id, so the
    /// two values are not interchangeable.
    /// </summary>
    [JsonProperty("leader_index")] public int LeaderIndex { get; set; }
    [JsonProperty("power")] public long Power { get; set; }
    [JsonProperty("source")] public string Source { get; set; } = "";
    [JsonProperty("expiration_timestamp")] public long ExpirationTimestamp { get; set; }
}
