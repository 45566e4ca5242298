/*
 * Sends the map id for the rift unlock route; the request has no difficulty.
 */
namespace Thornvale.Core.Net.Routes;

public class UnlockAwakeRiftMessage : GamestateOnlyMessage<UnlockAwakeRiftMessage.Request>
{
    public override string Name => "region/UnlockAwakeRift";

    public class Request : BaseRequestMsg
    {
        public string HexMapId { get; set; } = "";
    }
}
