/*
 * Declares the calls for event progress and event prizes. The collection check and the points
 * update declare no response type, while the two claims return prizes: one nullable item for an
 * event, a list for a sub-event. Route prefixes differ, with "event/" for the first pair and
 * "events/" for the claims, so they cannot be built from one shared prefix.
 */
namespace Thornvale.Core.Net.Routes;

public class CheckHeroesCollectionEventMessage : GamestateOnlyMessage<BaseRequestMsg>
{
    public override string Name => "event/CheckHeroesCollection";
}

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
    /// <summary>
    /// Counts within the list that RewardsList selects, so the same number points at a different
    /// prize once RewardsList is PLACES.
    /// </summary>
    public int Index { get; set; }

    /// <summary>The prizes that the index counts; those for points by default.</summary>
    public string RewardsList { get; set; } = "";

    /// <summary>The prizes for places in a tournament.</summary>
    public const string PLACES = "places";
}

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

public class UpdateAcceptedPointsEventMessage : GamestateOnlyMessage<UpdateAcceptedPointsEventRequest>
{
    public override string Name => "event/UpdateAcceptedPoints";
}

public class UpdateAcceptedPointsEventRequest : BaseRequestMsg
{
    public int EventId { get; set; }
    public float Points { get; set; }
    /// <summary>
    /// Holds points per sub-event beside the event's own Points; it starts empty when there are
    /// none to report.
    /// </summary>
    public List<SubEventAcceptedPoint> SubEventPoints { get; set; } = [];

    public class SubEventAcceptedPoint
    {
        public string Id { get; set; } = "";
        public float Points { get; set; }
    }
}
