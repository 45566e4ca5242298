namespace Thornvale.Client.Analytics;

/// <summary>
/// The one way to report what happened: <c>analytics.Send(analytics.ShopEvents.TabSwitch(category))</c>. Features know their
/// builder and no tracker, and never notice one that fails.
/// </summary>
public sealed class AnalyticsManager(AnalyticsContext context, IEnumerable<IAnalyticsTracker> trackers, ILog log)
{
    readonly IAnalyticsTracker[] _trackers = [.. trackers];

    public GamePreparationEvents GamePreparationEvents { get; } = new(context);

    public bool HasAdvertisingId { get; set; }

    public void Send(AnalyticsEvent? analyticsEvent)
    {
        // Whoever plays on behalf of another one leaves no trace in that one's figures.
        if (analyticsEvent == null || analyticsEvent.Properties.GetValueOrDefault("Player_ID") is "-1") return;
        analyticsEvent.AddParam("Timestamp_id", context.Now.ToUnixTimeMilliseconds());
        foreach (var tracker in _trackers)
            try { tracker.Send(analyticsEvent); }
            catch (Exception e) { log.Error($"{tracker.GetType().Name} failed with the event {analyticsEvent.Name}", e); }
    }

    public void SetPlayerId(int id) => context.PlayerId = id;
    public void SetAppsFlyerId(string id) => context.AppsFlyerId = id;
    public void SetAdvertisingId(string id) => (HasAdvertisingId, context.AdvertisingId) = (true, id);
}
