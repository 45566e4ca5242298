namespace Thornvale.Core.Net.Routes;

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
