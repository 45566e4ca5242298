using Thornvale.Core.Net.Routes;
using Thornvale.Core.Shared;
using Thornvale.Server.Players;

namespace Thornvale.Server.Routes.Application;

/// <summary>Clients older than this server's time cannot read its replies.</summary>
sealed class ClientVersion : Route<ClientVersionRequest, ClientVersionResponse>
{
    public override string Name => "application/ClientVersion";

    protected override ClientVersionResponse Handle(PlayerRequest player, ClientVersionRequest request) => new()
    {
        UpdateRequired = !Version.TryParse(request.Version, out var version) || version < new Version(BuildVersion.MAJOR, BuildVersion.MINOR),
    };
}
