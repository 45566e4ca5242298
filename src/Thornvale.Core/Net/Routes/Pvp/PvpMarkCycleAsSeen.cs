using Thornvale.Core.Model;
using Thornvale.Core.Net.Messages;

namespace Thornvale.Core.Net.Routes;

public class PvpMarkCycleAsSeen : ResponseOnlyMessage<BaseRequestMsg, EmptyResponse>
{
    public override string Name => "pvp/MarkCycle";
}
