using Thornvale.Core.Model.State;
using Thornvale.Core.Net.Routes;
using Thornvale.Core.Shared;
using Thornvale.Core.Shared.Signals;

namespace Thornvale.Client.App;

/// <summary>Knows when the server will be away: warns the player in time, and tells the game when it begins.</summary>
public sealed class ServerMaintenanceManager
{
    readonly GameApiLifeCycle _gameApiLifeCycle;
    long _notify, _start, _finish;
    /// <summary>The start was told; nothing more happens until the next announcement.</summary>
    bool _disconnected;

    public ServerMaintenanceManager(Gamestate gamestate, ServerMaintenanceBroadcast broadcast, IServerClock serverClock, GameApiLifeCycle gameApiLifeCycle,
        SignalBus signalBus)
    {
        _gameApiLifeCycle = gameApiLifeCycle;
        signalBus.Subscribe<OnGamestateChangedSignal>(() => Announce(gamestate.ServerMaintenance));
        broadcast.OnResponse += news =>
        {
            gamestate.ServerMaintenance = news; // a reply that was on its way meanwhile doesn't take it back
            Announce(news);
        };
        serverClock.Tick += OnServerTick;
    }

    public bool IsMaintenanceMode { get; private set; }

    /// <summary>While players are warned: when the server goes.</summary>
    public long? AnnouncedStart
    {
        get;
        private set
        {
            if (field == value) return;
            field = value;
            OnAnnouncementChanged?.Invoke();
        }
    }

    public event Action? OnAnnouncementChanged;

    public void HandleMaintenance(ServerMaintenance maintenance) =>
        (IsMaintenanceMode, _notify, _start, _finish) =
            (maintenance.Enabled, maintenance.NotifyTimestamp, maintenance.StartTimestamp, maintenance.FinishTimestamp);

    public void Disconnect()
    {
        _disconnected = true;
        AnnouncedStart = null;
    }

    void Announce(ServerMaintenance maintenance)
    {
        // Replies that were still on their way tell of the same maintenance again.
        if (!maintenance.Enabled || maintenance.StartTimestamp != _start) _disconnected = false;
        HandleMaintenance(maintenance);
    }

    void OnServerTick(long now)
    {
        if (_disconnected) return;
        if (_finish < now) IsMaintenanceMode = false;
        if (IsMaintenanceMode && now >= _start)
        {
            Disconnect();
            _gameApiLifeCycle.StartMaintenance(_finish);
        }
        else AnnouncedStart = IsMaintenanceMode && now >= _notify ? _start : null;
    }
}
