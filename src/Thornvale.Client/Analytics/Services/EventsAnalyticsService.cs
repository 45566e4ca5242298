namespace Thornvale.Client.Analytics;

/// <summary>The prizes of timed events, as the player's points reach them.</summary>
public sealed class EventsAnalyticsService(Gamestate gamestate, AnalyticsManager analytics, IServerClock serverClock, SignalBus signalBus)
    : ChangeAnalyticsService(signalBus)
{
    readonly Dictionary<string, float> _points = [];

    /// <summary>For an event without a category: its id without the last part, which tells one year's from the next.</summary>
    public static string GetFallbackAnalyticsCategory(string eventId) =>
        eventId == "" ? "incorrect_eventId" : eventId.LastIndexOf('_') is >= 0 and var end ? eventId[..end] : eventId;

    protected override void Remember()
    {
        _points.Clear();
        foreach (var running in gamestate.EventsCollection.AllItemsEnumerable) _points.TryAdd(running.Data.EventId, running.CurrentPoints);
    }

    protected override void Report(string command)
    {
        foreach (var running in gamestate.EventsCollection.AllItemsEnumerable)
        {
            var before = _points.GetValueOrDefault(running.Data.EventId);
            _points[running.Data.EventId] = running.CurrentPoints;
            ReportPrizes(running, before);
        }
    }

    void ReportPrizes(Event running, float before)
    {
        var (events, data) = (analytics.GamePreparationEvents, running.Data);
        for (var i = 0; i < data.Prizes.Count; i++)
        {
            if (data.Prizes[i].Points <= before || data.Prizes[i].Points > running.CurrentPoints) continue;
            analytics.Send(events.EventMission(data.EventId, data.Type, GamePreparationEvents.EventAction.COMPLETE, i,
                data.EndTimestamp - serverClock.CurrentServerTime));
            if (i == data.Prizes.Count - 1)
                analytics.Send(events.EventMissionComplete(
                    $"finished_event_{(data.AnalyticsCategory == "" ? GetFallbackAnalyticsCategory(data.EventId) : data.AnalyticsCategory)}"));
        }
    }
}
