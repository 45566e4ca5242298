using Thornvale.Client.Analytics;
using Thornvale.Client.Services.Adverts;
using Thornvale.Client.Services.Shop;
using Thornvale.Client.Ui.Framework;
using Thornvale.Client.Ui.Windows;
using Thornvale.Core.Model.Promotions;
using static Thornvale.Client.Analytics.AdEvents;

namespace Thornvale.Client.Services.Promotions.Videos;

/// <summary>The theatre: a film, and what the player gets for watching it. The server gives the reward as soon as the advert network has told it.</summary>
public sealed class RewardedVideoOfferWindow(int promotionId, Gamestate gamestate, IRewardedVideoAdsService adverts, PurchaseService store,
    GetGamestateMessage getGamestate, IServerClock clock, SignalBus signals, AnalyticsManager analytics, LocalizationManager texts, WindowStack windows)
    : SelectableModelBase, IChanges
{
    public const int NoPromotion = -1;

    /// <summary>Newcomers have enough to see without it. The server's plan for the theatre says the same.</summary>
    const int FirstLevel = 3;

    /// <summary>Seconds for which the next film waits at least.</summary>
    const int AFTER_REWARD_TEMP_LOCK = 60;

    /// <summary>For the statistics: opening the window takes the news away.</summary>
    readonly DotVisibility _dot = gamestate.NotificationCollection.Has(NotificationType.THEATRE_VIDEO_AD_AVAILABLE) ? DotVisibility.Yes : DotVisibility.No;
    readonly CrmContentRewardedVideoOfferMessage? _content =
        gamestate.ActiveCrmPromotions.GetCrmPromotionById(promotionId)?.Content as CrmContentRewardedVideoOfferMessage;

    public event Action? OnChange;

    /// <summary>The film was watched to its end, and the reward is there.</summary>
    public event Action? OnClaimed;

    public string Title => TextOf("shop_offer_title", "theater.header");
    public string Description => TextOf("shop_offer_description", "theater.rewards.description");
    public string Header => TextOf("shop_offer_header", "theater.rewards.title");
    public IReadOnlyList<RewardItem> Rewards => _content?.Package.Items ?? [];

    /// <summary>Why there is nothing to see. Where nothing is sold no film is shown at any level.</summary>
    public string Excuse => store.State == StoreState.READY && gamestate.Commander.HighestLevel < FirstLevel
        ? texts.GetText("theater.too_early", $"{FirstLevel}") : texts.GetText("theater.no_videos");

    public bool IsAvailable => Rewards.Count > 0 && adverts.IsVideoAvailable();
    /// <summary>The last reward has been earned, and the next one is not due yet.</summary>
    public bool IsClaimed => clock.CurrentServerTime < NextRewardAvailableTimestamp;
    public long NextRewardAvailableTimestamp { get; private set; }

    string TextOf(string key, string usual) => texts.GetWords(_content?.Texts ?? [], key, usual);

    public override void Selected()
    {
        Refresh();
        adverts.OnAvailabilityChanged += Refresh;
        DisposeOnDeselect(new GenericDisposable(() => adverts.OnAvailabilityChanged -= Refresh));
        DisposeOnDeselect(signals.Subscribe<OnGamestateChangedSignal>(Refresh));
        analytics.Send(analytics.AdEvents.ShowTheatreEvent(IsClaimed ? TheatreType.Cooldown : IsAvailable ? TheatreType.Available_ads : TheatreType.No_ads, _dot));
    }

    void Refresh(bool available) => Refresh();

    void Refresh()
    {
        NextRewardAvailableTimestamp = Math.Max(NextRewardAvailableTimestamp, gamestate.ActiveCrmPromotions.GetCrmPromotionById(promotionId)?.GetNextReward() ?? 0);
        OnChange?.Invoke();
    }

    /// <summary>Shows the film, or closes the window when there is none.</summary>
    public async Task<Result> Confirm()
    {
        if (IsAvailable && !IsClaimed) return await ShowRewardedVideoAd();
        Close();
        return Result.Ok;
    }

    async Task<Result> ShowRewardedVideoAd()
    {
        var blocker = new BlockerWindow();
        windows.Push(blocker).Forget();
        try
        {
            var film = await adverts.ShowRewardedVideo("lobby", _content!.PackageId, CancelOnDeselect());
            var prizes = Rewards.GroupBy(reward => reward.Name).ToDictionary(same => same.Key, same => same.Sum(reward => reward.Amount));
            analytics.Send(analytics.AdEvents.AdShownEvent(AdType.RewardedVideo, "lobby", film.GetStatus(), film.AdClicked, film.GetDuration(), prizes, _dot));
            if (!film.AdRewarded) return Result.Ok;
            var answer = await getGamestate.SendAsync(new() { DirtyOnly = false });
            NextRewardAvailableTimestamp = Math.Max(NextRewardAvailableTimestamp, clock.CurrentServerTime + AFTER_REWARD_TEMP_LOCK);
            OnChange?.Invoke();
            if (answer.Success) OnClaimed?.Invoke();
            return answer;
        }
        finally { await windows.Close(blocker); }
    }

    public void Close() => windows.Close(this).Forget();
}
