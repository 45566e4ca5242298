/*
 * Claims sub-event prizes, addressed by event, tab and sub-event id together, and returns a list
 * of items with a details string.
 */
namespace Thornvale.Core.Net.Routes;

public class ClaimSubEventRewardEventMessage : GamestateWithResponseMessage<ClaimSubEventRewardEventRequest, ClaimSubEventRewardEventMessage.Response>
{
    public override string Name => "events/ClaimSubEventReward";

    public class Response
    {
        public List<GameItem> Prizes { get; set; } = [];
        public string PrizeDetails { get; set; } = "";
    }
}

public class ClaimSubEventRewardEventRequest : BaseRequestMsg
{
    public int EventId { get; set; }
    public int TabId { get; set; }
    public int SubEventId { get; set; }
}
