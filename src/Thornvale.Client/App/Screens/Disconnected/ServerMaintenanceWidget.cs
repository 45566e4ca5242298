namespace Thornvale.Client.App;

/// <summary>Counts down, over every screen, to a maintenance that was announced.</summary>
public sealed class ServerMaintenanceWidget : Component
{
    [SceneField] LocalizableText _timer = null!;
    [Inject] ServerMaintenanceManager _manager = null!;
    [Inject] IServerClock _serverClock = null!;
    [Inject] LocalizationManager _texts = null!;
    IDisposable? _ticks;

    protected override void OnEnable()
    {
        _ticks = _serverClock.Subscribe(Refresh);
        Refresh(_serverClock.CurrentServerTime);
    }

    protected override void OnDisable() => _ticks?.Dispose();

    void Refresh(long now)
    {
        if (_manager.AnnouncedStart is { } start) _timer.SetParameters(_texts.FormatAsTimer(Math.Max(0, start - now), 2));
    }
}
