/*
 * Submits a sparring team as hero, dragon and leader ids plus the channel fields, and gets back
 * the string id of the team.
 */
namespace Thornvale.Core.Net.Routes;

public class SetSparringTeamMessage : GamestateWithResponseMessage<SetSparringTeamMessage.Request, SetSparringTeamMessage.Response>
{
    public override string Name => "sparring/SetTeam";

    public class Request : BaseRequestMsg
    {
        [JsonProperty("heroes")] public List<int> Heroes { get; set; } = [];
        [JsonProperty("dragon_id")] public int DragonId { get; set; }
        [JsonProperty("leader_id")] public int LeaderId { get; set; }
        [JsonProperty("channel_type")] public string ChannelType { get; set; } = "";
        [JsonProperty("language")] public string Language { get; set; } = "";
        [JsonProperty("channel")] public int Channel { get; set; }
    }

    public class Response : BaseResponseMsg
    {
        /// <summary>
        /// Travels as team_id, the key under which GetSparringTeamMessage and
        /// ShareSparringResultMessage send a team's id.
        /// </summary>
        [JsonProperty("team_id")] public string SparringTeamId { get; set; } = "";
    }
}
