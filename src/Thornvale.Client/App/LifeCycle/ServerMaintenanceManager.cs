namespace Thornvale.Client.App;

/// <summary>Knows when the server will be away: warns the player in time, and tells the game when it begins.</summary>
public sealed class ServerMaintenanceManager
{
    readonly GameApiLifeCycle _gameApiLifeCycle;
    long _notify, _start, _finish;
    bool _isAnnounced;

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

    /// <summary>The game was told, and its own screen waits for the end. Nothing more happens until the next announcement.</summary>
    public bool HasBegun { get; private set; }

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
        (_isAnnounced, _notify, _start, _finish) =
            (maintenance.Enabled, maintenance.NotifyTimestamp, maintenance.StartTimestamp, maintenance.FinishTimestamp);

    public void Disconnect()
    {
        HasBegun = true;
        AnnouncedStart = null;
    }

    void Announce(ServerMaintenance maintenance)
    {
        // Replies that were still on their way tell of the same maintenance again.
        if (!maintenance.Enabled || maintenance.StartTimestamp != _start) HasBegun = false;
        HandleMaintenance(maintenance);
    }

    void OnServerTick(long now)
    {
        if (HasBegun) return;
        if (_finish < now) _isAnnounced = false;
        if (_isAnnounced && now >= _start)
        {
            Disconnect();
            _gameApiLifeCycle.StartMaintenance(_finish);
        }
        else AnnouncedStart = _isAnnounced && now >= _notify ? _start : null;
    }
}
