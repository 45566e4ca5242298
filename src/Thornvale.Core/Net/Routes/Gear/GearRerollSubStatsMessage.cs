/*
 * Starts a sub-stat reroll for one piece and returns the ProcessId that the select call needs,
 * plus a prepared gear id.
 */
namespace Thornvale.Core.Net.Routes;

public class GearRerollSubStatsMessage : GamestateWithResponseMessage<GearRerollSubStatsMessage.Request, GearRerollSubStatsMessage.Response>
{
    public override string Name => "gear/RerollSubStats";

    public class Request : BaseRequestMsg
    {
        public int GearId { get; set; }
    }

    public class Response
    {
        public int ProcessId { get; set; }
        public int PreparedGearId { get; set; }
    }
}
