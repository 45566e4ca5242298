using Thornvale.Client.Services.SignIn;
using Thornvale.Client.Services.Switches;

namespace Thornvale.Client.Analytics;

/// <summary>A switch of the server's says whether it gets anything. Events that come earlier are lost.</summary>
public sealed class FacebookTracker : PlatformTracker, IDisposable
{
    readonly FacebookService _facebook;
    readonly IDisposable _subscription;
    bool _enabled;

    public FacebookTracker(FacebookService facebook, ActiveFeaturesService activeFeaturesService, SignalBus signalBus) : base(new()
    {
        TutorialCompleted = "fb_mobile_tutorial_completion",
        LevelUp = "fb_mobile_level_achieved",
        Level = "fb_level",
        SpentCredits = "fb_mobile_spent_credits",
        Purchase = "fb_mobile_purchase",
        Checkout = "fb_mobile_initiated_checkout",
        Cancelled = "purchase_canceled",
        PurchaseParameters = [("Type", "fb_content_type"), ("Item_Id", "fb_content_id"), ("Currency", "fb_currency")],
    })
    {
        _facebook = facebook;
        _subscription = signalBus.Subscribe<OnGamestateChangedSignal>(() =>
            _facebook.AutoLogAppEvents = _enabled = activeFeaturesService.IsFeatureActive(Features.ENABLE_FACEBOOK_TRACKER));
    }

    public override void Send(AnalyticsEvent analyticsEvent)
    {
        if (!_enabled) return;
        if (_facebook.IsInitialized)
        {
            base.Send(analyticsEvent);
            return;
        }
        CrashlyticsLogger.CrashlyticsLog($"Try to send event to FB {analyticsEvent.Name}");
        CrashlyticsLogger.CrashlyticsLogException(new InvalidOperationException("FB is not Initialized"));
    }

    public void Dispose() => _subscription.Dispose();

    protected override void Log(string name, List<KeyValuePair<string, object?>> parameters, float? sum = null)
    {
        if (name != "pod_completed") _facebook.LogAppEvent(name, sum, parameters);
    }
}
