using Thornvale.Client.Services.Dragons;

namespace Thornvale.Arena.Dragons;

/// <summary>Rings when heroes come home: the bar below tells it on every screen.</summary>
public sealed class TavernBell(DragonsTavernService tavern, BottomBar bottomBar, IServerClock clock) : IInitialize, IDisposable
{
    IDisposable? _time;
    bool _isHome;

    public void Initialize() => _time = clock.Subscribe(_ => Listen());
    public void Dispose() => _time?.Dispose();

    void Listen()
    {
        if (_isHome == tavern.AnyMissionWaitingForClaim) return;
        _isHome = !_isHome;
        bottomBar.Refresh();
    }
}
