using Thornvale.Core.Shared;

namespace Thornvale.Battles.Window;

/// <summary>Counts the seconds that a battle takes, by the one clock of the game.</summary>
public sealed class BattlefieldTimer(IServerClock clock)
{
    long _started;
    bool _running;
    int _elapsed;

    public int ElapsedSeconds => _running ? (int)(clock.CurrentUtc - _started) : _elapsed;

    public void Start() => (_started, _running) = (clock.CurrentUtc, true);

    /// <summary>The count stays.</summary>
    public void Stop() => (_elapsed, _running) = (ElapsedSeconds, false);
}
