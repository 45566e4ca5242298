/*
 * Reports accepted points for an event, with a list of points per sub-event beside the total
 * field.
 */
namespace Thornvale.Core.Net.Routes;

public class UpdateAcceptedPointsEventMessage : GamestateOnlyMessage<UpdateAcceptedPointsEventRequest>
{
    public override string Name => "event/UpdateAcceptedPoints";
}

public class UpdateAcceptedPointsEventRequest : BaseRequestMsg
{
    public int EventId { get; set; }
    public float Points { get; set; }
    public List<SubEventAcceptedPoint> SubEventPoints { get; set; } = [];

    public class SubEventAcceptedPoint
    {
        /// <summary>
        /// A string, although the event itself has an integer id.
        /// </summary>
        public string Id { get; set; } = "";
        public float Points { get; set; }
    }
}
