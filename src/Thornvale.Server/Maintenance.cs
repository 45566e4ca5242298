using Thornvale.Core.Model.State;
using Thornvale.Server.Protocol;

namespace Thornvale.Server;

/// <summary>The time when the server will be away. All players see the same announcement.</summary>
public sealed class Maintenance(Connections connections, TimeProvider time)
{
    ServerMaintenance _plan = new();

    /// <summary>Says that none is planned once the last one is over.</summary>
    public ServerMaintenance Plan => _plan.Enabled && _plan.FinishTimestamp <= Now ? _plan = new() : _plan;

    public bool IsOn => Plan.Enabled && Plan.StartTimestamp <= Now;

    long Now => time.GetUtcNow().ToUnixTimeSeconds();

    /// <summary>Players are warned at once.</summary>
    public Task Announce(TimeSpan startsIn, TimeSpan lasts)
    {
        var start = Now + (long)startsIn.TotalSeconds;
        _plan = new() { Enabled = true, NotifyTimestamp = Now, StartTimestamp = start, FinishTimestamp = start + (long)lasts.TotalSeconds };
        return connections.PushToAll("application/ServerMaintenance", _plan);
    }
}
