using Microsoft.Extensions.Logging;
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

sealed class GetTranslations(GameWorld world, GivenNames names, ILogger<GetTranslations> log) : Route<GetTranslationsRequest, GetTranslationsResponse>
{
    /// <summary>Whoever plays in a language of which a file is damaged finds English words, and not a game that never starts.</summary>
    protected override GetTranslationsResponse? Handle(PlayerRequest player, GetTranslationsRequest request)
    {
        try { return Speak(player, request, request.Language); }
        catch (InvalidDataException e)
        {
            log.LogError(e, "The texts in the language {Language} can't be read", request.Language);
            return Speak(player, request, "en");
        }
    }

    /// <summary>Says nothing to a client that has the newest texts: then nobody has to read them.</summary>
    GetTranslationsResponse? Speak(PlayerRequest player, GetTranslationsRequest request, string language)
    {
        names.Translate(player, language);
        return request.VersionHash == world.VersionHash ? null
            : new() { VersionHash = world.VersionHash, Translations = new() { Language = request.Language, Ids = new(world.Translations[language]) } };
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
