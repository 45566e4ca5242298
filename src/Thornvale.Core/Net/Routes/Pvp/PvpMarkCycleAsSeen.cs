/*
 * Declares the pvp/MarkCycle message, which names no particular cycle.
 */
using Thornvale.Core.Model;

namespace Thornvale.Core.Net.Routes;

public class PvpMarkCycleAsSeen : ResponseOnlyMessage<BaseRequestMsg, EmptyResponse>
{
    public override string Name => "pvp/MarkCycle";
}
