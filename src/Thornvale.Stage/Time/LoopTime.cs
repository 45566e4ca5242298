namespace Thornvale.Stage;

/// <summary>
/// A clock that moves with the unscaled time of a loop: in tests the dates, timers and time-outs of services then follow
/// virtual time too.
/// </summary>
public sealed class LoopTime(MainLoop loop, DateTimeOffset start) : TimeProvider
{
    public override DateTimeOffset GetUtcNow() => start.AddSeconds(loop.UnscaledTime);
    public override long TimestampFrequency => TimeSpan.TicksPerSecond;
    public override long GetTimestamp() => (long)(loop.UnscaledTime * TimestampFrequency);
    public override TimeZoneInfo LocalTimeZone => TimeZoneInfo.Utc;

    public override ITimer CreateTimer(TimerCallback callback, object? state, TimeSpan dueTime, TimeSpan period)
    {
        var timer = new Timer(loop, () => callback(state));
        timer.Change(dueTime, period);
        return timer;
    }

    sealed class Timer(MainLoop loop, Action callback) : ITimer
    {
        CancellationTokenSource? _running;

        public bool Change(TimeSpan dueTime, TimeSpan period)
        {
            Dispose();
            if (dueTime == Timeout.InfiniteTimeSpan) return true;
            _running = new();
            var cancel = _running.Token;
            // Services may set timers from any thread; the loop's own queue belongs to the loop.
            loop.Post(() => Run(dueTime, period, cancel).Forget());
            return true;
        }

        async Task Run(TimeSpan dueTime, TimeSpan period, CancellationToken cancel)
        {
            await loop.Delay(dueTime.TotalSeconds, cancel, unscaled: true);
            callback();
            while (period > TimeSpan.Zero)
            {
                await loop.Delay(period.TotalSeconds, cancel, unscaled: true);
                callback();
            }
        }

        public void Dispose() => Interlocked.Exchange(ref _running, null)?.Cancel();
        public ValueTask DisposeAsync() { Dispose(); return default; }
    }
}
