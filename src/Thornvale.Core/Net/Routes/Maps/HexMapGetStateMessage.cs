/*
 * Requests the state of one map at one difficulty; the nested response is also the base of the
 * visit response.
 */
namespace Thornvale.Core.Net.Routes;

public class HexMapGetStateMessage : GamestateWithResponseMessage<HexMapGetStateMessage.Request, HexMapGetStateMessage.Response>
{
    public override string Name => "hexmap/GetState";

    public class Request : BaseRequestMsg
    {
        public string HexMapId { get; set; } = "";
        public Difficulty Difficulty { get; set; }
    }

    public class Response
    {
        public HexMapState? HexMapState { get; set; }
    }
}
