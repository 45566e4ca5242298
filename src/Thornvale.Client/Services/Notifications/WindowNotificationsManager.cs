using Thornvale.Client.Contracts.Onboarding;
using Thornvale.Client.Contracts.Shop;
using Thornvale.Client.Services.Onboarding;
using Thornvale.Client.Services.Promotions;
using Thornvale.Client.Services.Promotions.Bonuses;
using Thornvale.Client.Ui.Framework;
using Thornvale.Client.Ui.Navigation;
using Thornvale.Core.Model.Promotions;

namespace Thornvale.Client.Services.Notifications;

/// <summary>Opens the window for one kind of news. It ends when the player is done with it.</summary>
public interface INewsOpener
{
    NotificationType Type { get; }
    Task Open(InGameNotificationDetails details);
}

/// <summary>Opens the window for one kind of promotion, by the class of its content.</summary>
public interface IPromotionOpener
{
    Type Content { get; }

    /// <summary>Whether there is a window for this one. Otherwise it waits.</summary>
    bool CanOpen(CrmPromotion promotion) => true;
    Task Open(CrmPromotion promotion);
}

/// <summary>
/// Shows news and promotions in windows, where the screen allows it, and not too many promotions in a row. A feature brings the windows as
/// <see cref="INewsOpener"/> and <see cref="IPromotionOpener"/>; what nobody can open waits.
/// </summary>
public sealed class WindowNotificationsManager(
    InGameNotificationsService notifications,
    IEnumerable<INewsOpener> newsOpeners,
    IEnumerable<IPromotionOpener> promotionOpeners,
    WindowStack windowStack,
    NavigationManager navigationManager,
    LessonRunner lessons,
    ITutorialManager tutorialManager,
    BackButtonManager backButtonManager,
    CrmService crmService,
    [Inject("BlockingLayer")] ExclusivePanelManager blockingLayer,
    MainLoop loop,
    IServerClock clock,
    GameConfig config,
    Gamestate gamestate,
    ILog log,
    IShopStateIndicator shop) : IInGameNotificationHandler, IInitialize
{
    /// <summary>Seconds that a promotion waits for its pictures.</summary>
    const float Patience = 7;

    /// <summary>Seconds between promotions that count as one row.</summary>
    const int Row = 60;

    /// <summary>What may pop up in the lobby and over the world.</summary>
    public static readonly NotificationType[] AtHome =
    [
        NotificationType.CRM_PROMOTION, NotificationType.JOINED_A_GUILD, NotificationType.SUBSCRIPTION_PROBLEM,
        NotificationType.FIRST_PURCHASE_REWARD, NotificationType.NEWS,
    ];
    public static readonly NotificationType[] OnRegions = [NotificationType.CRM_PROMOTION, NotificationType.NEWS];

    static readonly Dictionary<string, ScenesForCrm> Scenes = new()
    {
        [ApplicationFeatures.REGION_MAP] = ScenesForCrm.REGION_MAP,
        [ApplicationFeatures.HEX_MAP] = ScenesForCrm.HEX_MAP,
        [ApplicationFeatures.SCROLLS_ALTAR] = ScenesForCrm.SCROLLS_ALTAR,
        [ApplicationFeatures.FORGE] = ScenesForCrm.FORGE,
        [ApplicationFeatures.GUILDS] = ScenesForCrm.GUILDS,
        [ApplicationFeatures.LOBBY] = ScenesForCrm.LOBBY,
        [ApplicationFeatures.CAMPAIGN_BATTLE] = ScenesForCrm.BATTLE_SUMMARY,
        [ApplicationFeatures.DUNGEON_BATTLE] = ScenesForCrm.BATTLE_SUMMARY,
    };

    readonly Dictionary<NotificationType, INewsOpener> _news = newsOpeners.ToDictionary(opener => opener.Type);
    readonly Dictionary<Type, IPromotionOpener> _promotions = promotionOpeners.ToDictionary(opener => opener.Content);
    string? _tolerant;
    long _lastShown, _mutedUntil;
    int _shownInRow;

    public IReadOnlyList<NotificationType> HandledNotificationTypes => [NotificationType.CRM_PROMOTION, NotificationType.FIRST_PURCHASE_REWARD, .. _news.Keys];
    public bool IsHandlerResponsibleForNotifClearing => false;

    /// <summary>What the feature on the screen tolerates; all else waits. The next one speaks for itself.</summary>
    public IReadOnlyList<NotificationType> AllowedNotification
    {
        get => navigationManager.CurrentElementName == _tolerant ? field : [];
        set
        {
            (field, _tolerant) = (value, navigationManager.CurrentElementName);
            if (value.Count > 0) TriggerSoon().Forget();
        }
    } = [];

    /// <summary>The screen has to stand first.</summary>
    async Task TriggerSoon()
    {
        await loop.Until(() => !navigationManager.InTransition);
        notifications.TriggerNotifications();
    }

    public void Initialize()
    {
        notifications.RegisterHandler(this);
        tutorialManager.ActiveOnboardingChanged += notifications.TriggerNotifications; // what has waited for the end of a lesson
    }

    /// <summary>Before the game begins: what pops up first has its pictures.</summary>
    public Task PrepareCrmNotifications() => Prepare(gamestate.ActiveCrmPromotions.Select(promotion => promotion.PromotionId));

    public Task PrepareNotification(InGameNotification notification) =>
        notification.Details is CrmPromotionNotificationDetails promotion ? Prepare([promotion.PromotionId]) : Task.CompletedTask;

    async Task Prepare(IEnumerable<int> promotions)
    {
        crmService.ReleaseEnded(this);
        using var cancel = new CancellationTokenSource();
        var ready = Task.WhenAll(promotions.Select(promotion => crmService.PreparePromotion(promotion, this, cancel.Token)));
        if (!ready.IsCompleted) await Task.WhenAny(ready, loop.Delay(Patience, cancel.Token));
        cancel.Cancel();
    }

    public bool CanShowNotification(InGameNotification notification) =>
        AllowedNotification.Contains(notification.Details.Type) && blockingLayer.ActivePanel == null && !navigationManager.InTransition && !lessons.IsLeading &&
        (notification.IsImportant || _mutedUntil < clock.CurrentServerTime) && notification.Details switch
        {
            CrmPromotionNotificationDetails promotion when promotion.Type == NotificationType.FIRST_PURCHASE_REWARD =>
                windowStack.TopModel is not FirstPurchaseWindow && CanOpen(promotion), // also over another window
            CrmPromotionNotificationDetails promotion =>
                windowStack.TopModel == null && promotion.Scenes.Contains(Scenes.GetValueOrDefault(backButtonManager.GetActiveFeature() ?? ""))
                && CanOpen(promotion),
            _ => windowStack.TopModel == null,
        };

    /// <summary>Somebody must know how to show it. Offers also wait until the shop has its prices; letters don't.</summary>
    bool CanOpen(CrmPromotionNotificationDetails details)
    {
        if (gamestate.ActiveCrmPromotions.GetCrmPromotionById(details.PromotionId) is not { } promotion) return true;
        var isOffer = promotion.Content
            is CrmContentSpecialOfferMessage or CrmContentSpecialMultiOfferMessage or FirstPurchaseOfferContent or PathOfferContent;
        return FindOpener(promotion.Content.GetType())?.CanOpen(promotion) == true && (shop.IsShopReady || !isOffer);
    }

    public Task ShowNotification(InGameNotification notification) => notification.Details switch
    {
        CrmPromotionNotificationDetails promotion => ShowPromotion(promotion),
        var details => _news[details.Type].Open(details),
    };

    Task ShowPromotion(CrmPromotionNotificationDetails details)
    {
        Count();
        return gamestate.ActiveCrmPromotions.GetCrmPromotionById(details.PromotionId) is { } promotion ? OpenPromotion(promotion) : Task.CompletedTask;
    }

    /// <summary>Ends when the player has closed its window.</summary>
    public async Task OpenPromotion(CrmPromotion promotion)
    {
        if (FindOpener(promotion.Content.GetType()) is not { } opener)
        {
            log.Info($"Nobody shows promotions of type {promotion.Type} yet");
            return;
        }
        try { await opener.Open(promotion); }
        catch (Exception error) when (error is not OperationCanceledException) { log.Error($"Promotion {promotion.Type} was not shown", error); }
    }

    /// <summary>The opener of the class itself, or of the nearest one that it derives from.</summary>
    IPromotionOpener? FindOpener(Type? content)
    {
        for (; content != null; content = content.BaseType)
            if (_promotions.TryGetValue(content, out var opener)) return opener;
        return null;
    }

    void Count()
    {
        var now = clock.CurrentServerTime;
        _shownInRow = _lastShown + Row > now ? _shownInRow + 1 : 1;
        _lastShown = now;
        if (_shownInRow >= config.InGameNotificationsConfig.CrmPromotionsInRowToNeededToMute)
            _mutedUntil = now + config.InGameNotificationsConfig.CrmMuteTimeInSeconds;
    }
}
