using Thornvale.Client.Services.Adverts;
using Thornvale.Client.Services.Notifications;
using Thornvale.Client.Ui.Framework;
using Thornvale.Core.Model.Promotions;

namespace Thornvale.Client.Services.Promotions.Videos;

/// <summary>Films with a reward at their end: the server promises it, for certain places, and an advert network shows the film.</summary>
public sealed class RewardedVideoOfferHelper(Gamestate gamestate, IRewardedVideoAdsService adverts, IServerClock clock, SignalBus signals,
    InGameNotificationsService notifications, WindowStack windows, Func<int, RewardedVideoOfferWindow> createWindow) : IInitialize, IDisposable
{
    readonly Dictionary<string, RewardedVideoOfferTracker> _trackers = [];
    IDisposable? _changes, _ticks;
    bool _started;

    public void Initialize()
    {
        _changes = signals.Subscribe<OnGamestateChangedSignal>(Refresh);
        _ticks = clock.Subscribe(_ => Refresh());
        adverts.OnAvailabilityChanged += Refresh;
    }

    public void Dispose()
    {
        _changes?.Dispose();
        _ticks?.Dispose();
        adverts.OnAvailabilityChanged -= Refresh;
    }

    public RewardedVideoOfferTracker GetAdAvailabilityTracker(string place)
    {
        if (!_trackers.TryGetValue(place, out var tracker)) _trackers[place] = tracker = new() { IsOfferAvailable = CanWatch(place) };
        return tracker;
    }

    public bool IsAvailableForPlace(string place) => GetAdAvailabilityTracker(place).IsOfferAvailable;

    /// <summary>A film waits that the player has not been told of.</summary>
    public bool CanShowDotNotification(string place) =>
        IsAvailableForPlace(place) && gamestate.NotificationCollection.Has(NotificationType.THEATRE_VIDEO_AD_AVAILABLE);

    /// <summary>Also without a film: then it says so.</summary>
    public void ShowWindow(string place)
    {
        var window = createWindow(Find(place)?.PromotionId ?? RewardedVideoOfferWindow.NoPromotion);
        notifications.Clear(NotificationType.THEATRE_VIDEO_AD_AVAILABLE);
        windows.Push(window).Forget();
    }

    void Refresh(bool available) => Refresh();

    void Refresh()
    {
        if (!_started && gamestate.ActiveCrmPromotions.Exists(promotion => promotion.Content is CrmContentRewardedVideoOfferMessage)) Start().Forget();
        foreach (var (place, tracker) in _trackers) tracker.IsOfferAvailable = CanWatch(place);
    }

    /// <summary>Nobody is asked about personal adverts where there are none.</summary>
    async Task Start()
    {
        _started = true;
        await adverts.ShowAdConsentWindowIfRequired();
        adverts.Initialize(consent: !AdTrackingService.IsLimitedAdTracking());
    }

    bool CanWatch(string place) => adverts.IsVideoAvailable() && Find(place)?.GetNextReward() <= clock.CurrentServerTime;

    CrmPromotion? Find(string place) =>
        gamestate.ActiveCrmPromotions.Find(promotion => promotion.Content is CrmContentRewardedVideoOfferMessage offer && offer.Places.Contains(place));
}
