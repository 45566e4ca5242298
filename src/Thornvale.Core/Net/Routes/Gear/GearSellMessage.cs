/*
 * Sells a batch of gear by id, with no response type.
 */
namespace Thornvale.Core.Net.Routes;

public class GearSellMessage : GamestateOnlyMessage<GearSellMessage.Request>
{
    public override string Name => "gear/Sell";

    public class Request : BaseRequestMsg
    {
        public List<int> Ids { get; set; } = [];
    }
}
