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
