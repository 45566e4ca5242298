using Thornvale.Core.Shared;

namespace Thornvale.Core.Tests.Shared;

public sealed class ServerClockTests
{
    readonly Watch _watch = new();
    readonly ServerClock _clock;
    readonly List<long> _ticks = [];

    public ServerClockTests() => _clock = new(_watch);

    sealed class Watch : TimeProvider
    {
        public double Seconds = 1000;
        public override DateTimeOffset GetUtcNow() => DateTimeOffset.UnixEpoch.AddSeconds(Seconds);
    }

    void Pass(double seconds)
    {
        _watch.Seconds += seconds;
        _clock.Update();
    }

    [Fact]
    public void It_follows_the_server_and_ticks_once_a_second()
    {
        using var listening = _clock.Subscribe(_ticks.Add);
        _clock.SetCurrentServerTime(4600);
        Assert.Equal((4600, 1000), (_clock.CurrentServerTime, _clock.CurrentUtc));
        foreach (var seconds in new[] { .4, .4, .4, 60, -30 }) Pass(seconds);
        Assert.Equal([4601, 4661, 4631], _ticks);
    }

    [Fact]
    public void A_subscription_ends_alone_however_often_it_is_disposed()
    {
        var first = _clock.Subscribe(_ticks.Add);
        using var twin = _clock.Subscribe(_ticks.Add);
        first.Dispose();
        first.Dispose();
        Pass(1);
        Assert.Equal([1001], _ticks);
    }

    [Fact]
    public void Whoever_is_sent_away_does_not_even_hear_the_same_tick()
    {
        IDisposable? later = null;
        using var first = _clock.Subscribe(_ => later!.Dispose());
        later = _clock.Subscribe(_ticks.Add);
        Pass(1);
        Assert.Empty(_ticks);
    }
}
