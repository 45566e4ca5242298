using Thornvale.Core.Net.Rest;
using Thornvale.Core.Shared.Signals;
using static Thornvale.Client.App.ApplicationLifeCycle;

namespace Thornvale.Client.App;

/// <summary>Finds out whether the game's server is there, or away for maintenance.</summary>
public sealed class GameApiLifeCycle(HealthCheckApi healthCheckApi, SignalBus signalBus)
{
    public async Task<ResultType> CheckHealth(CancellationToken token)
    {
        var health = await healthCheckApi.HealthCheck(token);
        if (health.Response is { MaintenanceMode: true } maintenance)
        {
            StartMaintenance(maintenance.MaintenanceEndTimestamp);
            return ResultType.MakeFailure(ErrorCategory.MAINTENANCE_MODE, 1, "Server Maintenance");
        }
        return health.Success ? ResultType.MakeSuccess() : ResultType.MakeFailure(ErrorCategory.NETWORK_UNAVAILABLE, 1, "Internet Unavailable");
    }

    public void StartMaintenance(long finishTimestamp) => signalBus.Fire(new MaintananceModeStart(finishTimestamp));
}
