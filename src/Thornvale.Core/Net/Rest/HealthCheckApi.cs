namespace Thornvale.Core.Net.Rest;

public sealed class HealthCheckApi(RestApi rest)
{
    public sealed class HealthCheckResponse
    {
        [JsonProperty("app_id")] public string AppId { get; set; } = "";
        [JsonProperty("env")] public string Environment { get; set; } = "";
        [JsonProperty("name")] public string ServiceName { get; set; } = "";
        /// <summary>Each server with data of its own has another one.</summary>
        [JsonProperty("world")] public string World { get; set; } = "";
        [JsonProperty("uptime")] public string UpTime { get; set; } = "";
        [JsonProperty("maintenance_mode")] public bool MaintenanceMode { get; set; }
        /// <summary>In Unix seconds.</summary>
        [JsonProperty("maintenance_end_timestamp")] public long MaintenanceEndTimestamp { get; set; }
    }

    public Task<RestApi.Result<HealthCheckResponse>> HealthCheck(CancellationToken token) =>
        rest.SendRequest<HealthCheckResponse>(HttpMethod.Get, "/health", maxTryCount: 2, token: token);
}
