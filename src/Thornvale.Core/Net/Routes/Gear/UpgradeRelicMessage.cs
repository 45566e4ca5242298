/*
 * Binds the relics/upgrade route to a request that carries one relic id.
 */
namespace Thornvale.Core.Net.Routes;

public class UpgradeRelicMessage : GamestateOnlyMessage<UpgradeRelicMessage.Request>
{
    public override string Name => "relics/upgrade";

    public class Request : BaseRequestMsg
    {
        public int RelicId { get; set; }
    }
}
