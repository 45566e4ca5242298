using Thornvale.Client.Services.Switches;

namespace Thornvale.Client.Services.Gamestates;

/// <summary>Some things change on the server at a time of their own. This asks for them once that time has come.</summary>
public sealed class GamestateService(Gamestate gamestate, GetGamestateMessage getGamestate, ActiveFeaturesService activeFeatures, IServerClock serverClock,
    SignalBus signalBus) : IInitialize, IDisposable
{
    readonly List<IDisposable> _subscriptions = [];
    bool _refreshingGamestate;
    long _lastRefresh, _nextRefresh, _dayEnd;

    public void Initialize()
    {
        _subscriptions.Add(signalBus.Subscribe<OnGamestateChangedSignal>(OnGamestateChanged));
        _subscriptions.Add(serverClock.Subscribe(OnServerTick));
        _lastRefresh = serverClock.CurrentServerTime;
    }

    public void Dispose() => _subscriptions.DisposeAndClear();

    public void RefreshGamestate()
    {
        if (_refreshingGamestate) return;
        _refreshingGamestate = true;
        _lastRefresh = serverClock.CurrentServerTime;
        getGamestate.Send(_ => _refreshingGamestate = false);
    }

    /// <returns>The earlier of both, of those that come after the last refresh; 0 is none.</returns>
    public long CheckTimestamp(long timestamp, long lowest) => timestamp > _lastRefresh && (timestamp < lowest || lowest == 0) ? timestamp : lowest;

    void OnGamestateChanged()
    {
        _nextRefresh = FindNextRefreshTimestamp();
        var before = _dayEnd;
        _dayEnd = gamestate.DailyMissions.ResetTimestamp;
        if (before > 0 && _dayEnd > before) signalBus.Fire(new OnNewDaySignal());
    }

    void OnServerTick(long now)
    {
        if (_nextRefresh > 0 && _nextRefresh < now) RefreshGamestate();
    }

    long FindNextRefreshTimestamp()
    {
        IEnumerable<long> due = [.. gamestate.NormalRegions.Select(region => region.EndTimestamp), .. gamestate.Stamps.Stamps.Select(stamp => stamp.Timestamp),
            gamestate.DailyMissions.ResetTimestamp];
        if (activeFeatures.IsFeatureActive(Features.NEW_ARENA_PVP) && gamestate.ArenaPvpParticipantData.CurrentCycle is { CycleId.Length: > 0 } cycle)
            due = due.Append(cycle.CycleEndTimestamp);
        return due.Aggregate(0L, (lowest, timestamp) => CheckTimestamp(timestamp, lowest));
    }
}
