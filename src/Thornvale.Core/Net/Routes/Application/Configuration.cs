namespace Thornvale.Core.Net.Routes;

public class CheckConfigMessage : ResponseOnlyMessage<CheckConfigRequest, CheckConfigResponse>
{
    public override string Name => "application/CheckConfig";
}

public class CheckConfigRequest : BaseRequestMsg
{
    [JsonProperty("version_hash")] public string VersionHash { get; set; } = "";
}

public class CheckConfigResponse : BaseResponseMsg
{
    [JsonProperty("is_up_to_date")] public bool IsUpToDate { get; set; }
}

public class CheckLogicReloadMessage : ResponseOnlyMessage<CheckLogicReloadMessage.Request, BaseResponseMsg>
{
    public override string Name => "application/CheckLogicReload";

    public class Request : BaseRequestMsg
    {
        /// <summary>The version of the configuration that the client plays with.</summary>
        public string VersionHash { get; set; } = "";
    }
}

public class ClientVersionMessage : ResponseOnlyMessage<ClientVersionRequest, ClientVersionResponse>
{
    public override string Name => "application/ClientVersion";
}

public class ClientVersionRequest : BaseRequestMsg
{
    public string Version { get; set; } = "";
    public string Platform { get; set; } = "";
}

public class ClientVersionResponse
{
    [JsonProperty("updateRequired")] public bool UpdateRequired { get; set; }
}

public class GetConfigMessage : ResponseOnlyMessage<GetConfigMessage.Request, GameConfig>
{
    public override string Name => "application/GetConfig";

    string _text = "";

    /// <summary>The live configuration is replaced, not merged.</summary>
    protected override GameConfig ResponseObject()
    {
        Context.GameConfig.Clear();
        return Context.GameConfig;
    }

    private protected override void Keep(string payload) => _text = payload;

    /// <summary>The last reply as it came, once: it is large.</summary>
    public string TakeText()
    {
        var text = _text;
        _text = "";
        return text;
    }

    /// <summary>What a reply of an earlier run says, apart from the live configuration. Any thread.</summary>
    public static GameConfig Read(string text)
    {
        var reply = new ResponseReply<GameConfig>(() => new());
        ModelJson.Populate(text, reply);
        return reply.Response ?? throw new JsonSerializationException("there is no configuration in it");
    }

    public class Request : BaseRequestMsg
    {
        public override bool CanBeResent => false;
    }
}

public class GetTranslationsMessage : ResponseOnlyMessage<GetTranslationsRequest, GetTranslationsResponse>
{
    public override string Name => "application/GetTranslations";
}

public class GetTranslationsRequest : BaseRequestMsg
{
    public string Language { get; set; } = "";
    public string VersionHash { get; set; } = "";
}

public class GetTranslationsResponse
{
    public TranslationsType? Translations { get; set; }
    public string VersionHash { get; set; } = "";

    public class TranslationsType
    {
        public string Language { get; set; } = "";
        public Dictionary<string, string> Ids { get; set; } = [];
    }
}

public class LogicReloadedBroadcast : ResponseOnlyBroadcast<MessageResponseBase>
{
    public override string Name => "application/LogicReloaded";
}

public class ServerMaintenanceBroadcast : ResponseOnlyBroadcast<ServerMaintenance>
{
    public override string Name => "application/ServerMaintenance";
}
