using Thornvale.Client.Services.Attribution;
using Thornvale.Client.Services.Switches;

namespace Thornvale.Client.Analytics;

/// <summary>Two switches of the server's say what it gets. Events wait until these are known.</summary>
public sealed class AppsflyerTracker : PlatformTracker, IDisposable
{
    const string Purchase = "af_purchase", Price = "af_price";

    readonly AppsFlyerService _appsFlyer;
    readonly ActiveFeaturesService _activeFeaturesService;
    readonly ILog _log;
    readonly IDisposable _subscription;
    bool _enabled, _sendPaymentEvents;
    /// <summary>Nothing once the switches are known.</summary>
    List<AnalyticsEvent>? _events = [];

    public AppsflyerTracker(AppsFlyerService appsFlyer, ActiveFeaturesService activeFeaturesService, SignalBus signalBus, ILog log) : base(new()
    {
        TutorialCompleted = "af_tutorial_completion",
        LevelUp = "af_level_achieved",
        Level = "af_level",
        SpentCredits = "af_spent_credits",
        Purchase = Purchase,
        Checkout = "af_initiated_checkout",
        Cancelled = "purchase_canceled",
        PurchaseParameters = [("Type", "af_content_type"), ("Item_Id", "af_content_id"), ("Currency", "af_currency"), ("Price", Price)],
    })
    {
        (_appsFlyer, _activeFeaturesService, _log) = (appsFlyer, activeFeaturesService, log);
        _subscription = signalBus.Subscribe<OnGamestateChangedSignal>(GamestateChanged);
    }

    public override void Send(AnalyticsEvent analyticsEvent)
    {
        if (_enabled) base.Send(analyticsEvent);
        else _events?.Add(analyticsEvent);
    }

    public void Dispose() => _subscription.Dispose();

    protected override void Log(string name, List<KeyValuePair<string, object?>> parameters, float? sum = null)
    {
        var values = parameters.ToDictionary(p => p.Key, p => PropertyText.Of(p.Value ?? throw new ArgumentException($"{name}: {p.Key} has no value")));
        if (name == "af_tutorial_completion") values["af_success"] = "true";
        if (name == Purchase)
        {
            if (!_sendPaymentEvents) return;
            values["af_revenue"] = sum == null ? "0" : values[Price];
        }
        _appsFlyer.SendEvent(name, values);
    }

    void GamestateChanged()
    {
        _sendPaymentEvents = _activeFeaturesService.IsFeatureActive(Features.ENABLE_APPSFLYER_PAYMENT_EVENTS);
        _enabled = _activeFeaturesService.IsFeatureActive(Features.ENABLE_APPSFLYER_TRACKER);
        var waiting = _events;
        _events = null;
        if (!_enabled || waiting == null) return;
        foreach (var analyticsEvent in waiting)
            try { Send(analyticsEvent); }
            catch (Exception e) { _log.Error($"AppsFlyer failed with the event {analyticsEvent.Name}", e); }
    }
}
