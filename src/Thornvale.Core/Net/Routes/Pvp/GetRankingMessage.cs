/*
 * Declares the pvp/GetRanking message, which asks for a slice of the ranking through limit and
 * offset, 10 and 0 by default, and receives it under the key players.
 */
namespace Thornvale.Core.Net.Routes;

public class GetRankingMessage : ResponseOnlyMessage<GetRankingMessage.Request, GetRankingMessage.Response>
{
    public override string Name => "pvp/GetRanking";

    public class Request : BaseRequestMsg
    {
        public int limit { get; set; } = 10;
        public int offset { get; set; }
    }

    public class Response
    {
        [JsonProperty("players")] public List<SimpleOpponentInfo> RankingInfos { get; set; } = [];
    }
}
