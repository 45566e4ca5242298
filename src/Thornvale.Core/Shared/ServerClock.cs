namespace Thornvale.Core.Shared;

/// <summary>The device's clock, corrected by each reply. Whoever owns it calls <see cref="Update"/> in each frame.</summary>
public sealed class ServerClock : IServerClock
{
    readonly TimeProvider _time;
    long _offset, _lastTimestamp;

    public ServerClock(TimeProvider time)
    {
        _time = time;
        _lastTimestamp = CurrentUtc;
    }

    public event Action<long>? Tick;

    public long CurrentUtc => _time.GetUtcNow().ToUnixTimeSeconds();
    public long CurrentServerTime => CurrentUtc + _offset;

    /// <summary>A reply without a time says nothing about it.</summary>
    public void SetCurrentServerTime(long secondsSinceEpochOnServer)
    {
        if (secondsSinceEpochOnServer > 0) _offset = secondsSinceEpochOnServer - CurrentUtc;
    }

    public IDisposable Subscribe(Action<long> tick)
    {
        var ended = false; // perhaps by somebody who has heard the same tick before
        Action<long> own = time =>
        {
            if (!ended) tick(time);
        };
        Tick += own;
        return new GenericDisposable(() =>
        {
            ended = true;
            Tick -= own;
        });
    }

    public void Update()
    {
        var now = CurrentUtc;
        if (now == _lastTimestamp) return;
        _lastTimestamp = now;
        Tick?.Invoke(now + _offset);
    }
}
