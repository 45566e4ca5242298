using Thornvale.Core.Net.Frames;
using Thornvale.Server.Protocol;

namespace Thornvale.Server.Routes.Application;

sealed class CheckConfig(GameWorld world) : Route<CheckConfigRequest, CheckConfigResponse>
{
    protected override CheckConfigResponse Handle(PlayerRequest player, CheckConfigRequest request) => new()
    {
        Status = true,
        RequestId = request.RequestId,
        IsUpToDate = request.VersionHash == world.VersionHash,
    };
}

sealed class GetConfig(GameWorld world) : SharedRoute
{
    public override string Name => NameOf<GetConfigMessage>();

    internal override PackedBytes Response => world.PackedConfig;
}

sealed class GetTranslations(GameWorld world, GivenNames names) : Route<GetTranslationsRequest, GetTranslationsResponse>
{
    /// <summary>Says nothing to a client that has the newest texts: then nobody has to read them.</summary>
    protected override GetTranslationsResponse? Handle(PlayerRequest player, GetTranslationsRequest request)
    {
        names.Translate(player, request.Language);
        return request.VersionHash == world.VersionHash ? null
            : new() { VersionHash = world.VersionHash, Translations = new() { Language = request.Language, Ids = new(world.Translations[request.Language]) } };
    }
}

/// <summary>Clients ask after a reconnect. Who holds an old world then has missed the push, and gets it again.</summary>
sealed class CheckLogicReload(GameWorld world, Connections connections) : Route<CheckLogicReloadMessage.Request, BaseResponseMsg>
{
    protected override BaseResponseMsg Handle(PlayerRequest player, CheckLogicReloadMessage.Request request)
    {
        if (request.VersionHash.Length > 0 && request.VersionHash != world.VersionHash) _ = connections.PushLogicReload(player.PlayerId);
        return new() { Status = true, RequestId = request.RequestId };
    }
}

/// <summary>Tells clients that are too old.</summary>
sealed class ClientVersion(ServerOptions options) : Route<ClientVersionRequest, ClientVersionResponse>
{
    protected override ClientVersionResponse Handle(PlayerRequest player, ClientVersionRequest request) => new()
    {
        UpdateRequired = !Version.TryParse(request.Version, out var version) || version < options.OldestClient,
    };
}
