using Thornvale.Client.Analytics;
using Thornvale.Core.Net.Rest;
using static Thornvale.Client.App.ApplicationLifeCycle;

namespace Thornvale.Client.App;

/// <summary>Finds out whether the game's server is there, or away for maintenance.</summary>
public sealed class GameApiLifeCycle(HealthCheckApi healthCheckApi, ClientOptions options, SignalBus signalBus, AnalyticsManager analytics)
{
    public async Task<ResultType> CheckHealth(CancellationToken token)
    {
        var health = await healthCheckApi.HealthCheck(token);
        if (options.HostWorld() is { } host && health.Response is { } found && found.World != host)
        {
            Report("other_world");
            return ResultType.MakeFailure(ErrorCategory.NETWORK_UNAVAILABLE, 1, "error.other_world");
        }
        if (health.Response is { MaintenanceMode: true } maintenance)
        {
            StartMaintenance(maintenance.MaintenanceEndTimestamp);
            Report("server_maintenance");
            return ResultType.MakeFailure(ErrorCategory.MAINTENANCE_MODE, 1, "error.maintenance");
        }
        Report(health.Success ? "success" : "internet_unavailable");
        return health.Success ? ResultType.MakeSuccess() : ResultType.MakeFailure(ErrorCategory.NETWORK_UNAVAILABLE, 1, "error.offline");
    }

    void Report(string outcome) => analytics.Send(analytics.ConnectionEvents.HealthCheckResult(outcome));

    public void StartMaintenance(long finishTimestamp) => signalBus.Fire(new MaintananceModeStart(finishTimestamp));
}
