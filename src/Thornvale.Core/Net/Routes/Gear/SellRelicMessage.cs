/*
 * Sells a batch of relics by id and returns rewards in one list, not matched to single relics.
 */
namespace Thornvale.Core.Net.Routes;

public class SellRelicMessage : GamestateWithResponseMessage<SellRelicMessage.Request, SellRelicMessage.Response>
{
    public override string Name => "relics/sell";

    public class Request : BaseRequestMsg
    {
        public List<int> RelicIds { get; set; } = [];
    }

    public class Response : BaseResponseMsg
    {
        public List<RewardItem> Rewards { get; set; } = [];
    }
}
