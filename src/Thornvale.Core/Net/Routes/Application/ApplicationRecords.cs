using Newtonsoft.Json;
using Thornvale.Core.Model.Messages;

namespace Thornvale.Core.Net.Routes;

public class ClientVersionRequest : BaseRequestMsg
{
    public string Version { get; set; } = "";
    public string Platform { get; set; } = "";
}

public class ClientVersionResponse
{
    [JsonProperty("updateRequired")]
    public bool UpdateRequired { get; set; }
}

public class CheckConfigRequest : BaseRequestMsg
{
    /// <summary>Of the configuration that the client has.</summary>
    [JsonProperty("version_hash")]
    public string VersionHash { get; set; } = "";
}

public class CheckConfigResponse : BaseResponseMsg
{
    [JsonProperty("is_up_to_date")]
    public bool IsUpToDate { get; set; }
}

public class GetTranslationsRequest : BaseRequestMsg
{
    public string Language { get; set; } = "";
    public string VersionHash { get; set; } = "";
}

public class GetTranslationsResponse
{
    public class TranslationsType
    {
        public string Language { get; set; } = "";
        public Dictionary<string, string> Ids { get; set; } = [];
    }

    public TranslationsType? Translations { get; set; }
    public string VersionHash { get; set; } = "";
}

public class SetGamePropertiesRequest : BaseRequestMsg
{
    public Dictionary<string, object?> GameProperties { get; set; } = [];
}
