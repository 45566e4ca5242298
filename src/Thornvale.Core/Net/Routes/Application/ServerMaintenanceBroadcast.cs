/*
 * Binds the route application/ServerMaintenance to a broadcast that carries a ServerMaintenance
 * payload.
 */
namespace Thornvale.Core.Net.Routes;

public class ServerMaintenanceBroadcast : ResponseOnlyBroadcast<ServerMaintenance>
{
    public override string Name => "application/ServerMaintenance";
}
