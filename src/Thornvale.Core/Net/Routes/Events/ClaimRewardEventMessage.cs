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

    /// <summary>The prizes that the index counts; those for points by default.</summary>
    public string RewardsList { get; set; } = "";

    /// <summary>The prizes for places in a tournament.</summary>
    public const string PLACES = "places";
}
