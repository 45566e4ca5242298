namespace Thornvale.Battles.Window;

/// <summary>Counts the seconds that a battle takes. While it rests, none passes.</summary>
public sealed class BattlefieldTimer(IServerClock clock, Func<bool> rests)
{
    IDisposable? _ticks;

    public int ElapsedSeconds { get; private set; }

    public void Start() => _ticks = clock.Subscribe(_ =>
    {
        if (!rests()) ElapsedSeconds++;
    });

    /// <summary>The count stays.</summary>
    public void Stop() => _ticks?.Dispose();
}
