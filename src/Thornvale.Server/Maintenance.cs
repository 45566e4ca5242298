using Thornvale.Server.Protocol;

namespace Thornvale.Server;

/// <summary>The time when the server will be away. All players see the same announcement.</summary>
public sealed class Maintenance(Connections connections, GameClock clock)
{
    ServerMaintenance _plan = new();

    /// <summary>Says that none is planned once the last one is over.</summary>
    public ServerMaintenance Plan => _plan.Enabled && _plan.FinishTimestamp <= clock.Now ? _plan = new() : _plan;

    public bool IsOn => Plan.Enabled && Plan.StartTimestamp <= clock.Now;

    /// <summary>Players are warned at once.</summary>
    public Task Announce(TimeSpan startsIn, TimeSpan lasts)
    {
        var start = clock.Now + (long)startsIn.TotalSeconds;
        _plan = new() { Enabled = true, NotifyTimestamp = clock.Now, StartTimestamp = start, FinishTimestamp = start + (long)lasts.TotalSeconds };
        return connections.PushToAll<ServerMaintenanceBroadcast>(_plan);
    }
}
