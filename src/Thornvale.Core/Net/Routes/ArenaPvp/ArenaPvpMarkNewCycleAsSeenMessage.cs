/*
 * Reports through arenaPvp/MarkNewCycleAsSeen that a cycle was seen; its id travels as cycle_id,
 * and EmptyResponse is the response type.
 */
using Thornvale.Core.Model;

namespace Thornvale.Core.Net.Routes;

public class ArenaPvpMarkNewCycleAsSeenMessage : GamestateWithResponseMessage<ArenaPvpMarkNewCycleAsSeenMessage.Request, EmptyResponse>
{
    public override string Name => "arenaPvp/MarkNewCycleAsSeen";

    public class Request : BaseRequestMsg
    {
        [JsonProperty("cycle_id")] public string CycleId { get; set; } = "";
    }
}
