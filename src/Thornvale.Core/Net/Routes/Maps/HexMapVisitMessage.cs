/*
 * Reports a visit to a named hex on one map and difficulty, and inherits its reply from
 * HexMapGetStateMessage.Response, which holds the map state.
 */
namespace Thornvale.Core.Net.Routes;

public class HexMapVisitMessage : GamestateWithResponseMessage<HexMapVisitMessage.Request, HexMapVisitMessage.Response>
{
    public override string Name => "hexmap/Visit";

    public class Request : BaseRequestMsg
    {
        public string HexMapId { get; set; } = "";
        public string HexName { get; set; } = "";
        public Difficulty Difficulty { get; set; }
    }

    public class Response : HexMapGetStateMessage.Response;
}
