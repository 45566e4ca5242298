/*
 * Declares the pvp/SetPvpInfo message, which sends a plain base request.
 */
namespace Thornvale.Core.Net.Routes;

public class PvpInfoMessage : GamestateOnlyMessage<BaseRequestMsg>
{
    public override string Name => "pvp/SetPvpInfo";
}
