using System.Net.NetworkInformation;
using Thornvale.Core.Net.Rest;

namespace Thornvale.Core.Net;

/// <summary>Whether the game's server can be reached: over a network, unless it runs on this computer. Its owner calls <see cref="Tick"/> in each frame.</summary>
public sealed class NetworkReachabilityHelper : IDisposable
{
    readonly NetworkLog _log;
    volatile bool _available = true;

    public NetworkReachabilityHelper(NetworkLog log, GameApiConfig server)
    {
        _log = log;
        if (server.IsOnThisComputer) return;
        _available = NetworkInterface.GetIsNetworkAvailable();
        NetworkChange.NetworkAvailabilityChanged += Remember;
    }

    /// <summary>Also raised in the first frame with a network.</summary>
    public event Action<bool>? ReachableChanged;

    public bool Reachable { get; private set; }

    public void Tick()
    {
        if (_available == Reachable) return;
        Reachable = _available;
        _log.Write($">> NETWORK CHANGED {Reachable}");
        ReachableChanged?.Invoke(Reachable);
    }

    public void Dispose() => NetworkChange.NetworkAvailabilityChanged -= Remember;

    /// <summary>Called on a worker thread.</summary>
    void Remember(object? sender, NetworkAvailabilityEventArgs change) => _available = change.IsAvailable;
}
