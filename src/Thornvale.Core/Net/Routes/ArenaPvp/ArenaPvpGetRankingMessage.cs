/*
 * Fetches the arena PvP ranking with a plain BaseRequestMsg; the list comes under the JSON key
 * top_participants.
 */
namespace Thornvale.Core.Net.Routes;

public class ArenaPvpGetRankingMessage : ResponseOnlyMessage<BaseRequestMsg, ArenaPvpGetRankingMessage.Response>
{
    public override string Name => "arenaPvp/GetRanking";

    public class Response
    {
        [JsonProperty("top_participants")] public List<SimpleOpponentInfo> TopParticipants { get; set; } = [];
    }
}
