namespace Thornvale.Core.Net.Routes;

public class ClaimRewardEventMessage : GamestateWithResponseMessage<ClaimRewardEventRequest, ClaimRewardEventMessage.Response>
{
    public override string Name => "events/ClaimReward";

    public class Response
    {
        public GameItem? Prize { get; set; }
        public string PrizeDetails { get; set; } = "";
    }
}

public class ClaimRewardEventRequest : BaseRequestMsg
{
    public int EventId { get; set; }
    public int Index { get; set; }
    public string RewardsList { get; set; } = "";
}
