namespace Thornvale.Client.Analytics;

/// <summary>Counts whole and partial gamestates, and notices when one of the numbered parts is missing.</summary>
public sealed class GamestateAnalyzeService(Gamestate gamestate, AnalyticsManager analytics, SignalBus signalBus, TimeProvider time) : IInitialize, ITick, IDisposable
{
    static readonly TimeSpan Period = TimeSpan.FromMinutes(5);

    int _previousParseCounter = gamestate.DirtableData.Counter, _fullGamestatesCount, _dirtyGamestatesCount;
    long _aggregateFromTime = time.GetTimestamp();
    IDisposable? _subscription;

    public void Initialize() => _subscription = signalBus.Subscribe<OnGamestateChangedSignal>(OnGamestateChanged);
    public void Dispose() => _subscription?.Dispose();

    public void Tick(float dt)
    {
        if (time.GetElapsedTime(_aggregateFromTime) < Period) return;
        analytics.Send(analytics.ProfileEvents.DirtyGamestateStats(_fullGamestatesCount, _dirtyGamestatesCount));
        (_aggregateFromTime, _fullGamestatesCount, _dirtyGamestatesCount) = (time.GetTimestamp(), 0, 0);
    }

    void OnGamestateChanged()
    {
        var (previous, current, full) = (_previousParseCounter, gamestate.DirtableData.Counter, gamestate.DirtableData.FullGamestate);
        if (previous != 0 && current > previous + 1 && !full)
            analytics.Send(analytics.GamePreparationEvents.MissingGamestateMessageEvent(previous, current));
        _previousParseCounter = current;
        if (full) _fullGamestatesCount++; else _dirtyGamestatesCount++;
    }
}
