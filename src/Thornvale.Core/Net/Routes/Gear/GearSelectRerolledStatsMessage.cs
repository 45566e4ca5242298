/*
 * Settles a reroll by its ProcessId, saving the new sub-stats only if the flag is set, and returns
 * a gear id.
 */
namespace Thornvale.Core.Net.Routes;

public class GearSelectRerolledStatsMessage : GamestateWithResponseMessage<GearSelectRerolledStatsMessage.Request, GearSelectRerolledStatsMessage.Response>
{
    public override string Name => "gear/SelectRerolledSubStats";

    public class Request : BaseRequestMsg
    {
        public int ProcessId { get; set; }
        public bool SaveRerolledSubStats { get; set; }
    }

    public class Response
    {
        public int GearId { get; set; }
    }
}
