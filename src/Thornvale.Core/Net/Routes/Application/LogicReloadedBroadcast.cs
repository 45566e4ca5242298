/*
 * Binds the route application/LogicReloaded to a broadcast whose payload is a plain
 * MessageResponseBase.
 */
namespace Thornvale.Core.Net.Routes;

public class LogicReloadedBroadcast : ResponseOnlyBroadcast<MessageResponseBase>
{
    public override string Name => "application/LogicReloaded";
}
