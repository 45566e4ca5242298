using Thornvale.Core.Net.Routes;
using Thornvale.Server.Players;

namespace Thornvale.Server.Routes.Application;

/// <summary>Tells clients that are too old.</summary>
sealed class ClientVersion(ServerOptions options) : Route<ClientVersionRequest, ClientVersionResponse>
{
    protected override ClientVersionResponse Handle(PlayerRequest player, ClientVersionRequest request) => new()
    {
        UpdateRequired = !Version.TryParse(request.Version, out var version) || version < options.OldestClient,
    };
}
