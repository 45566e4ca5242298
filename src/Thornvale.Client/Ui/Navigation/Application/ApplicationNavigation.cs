using Thornvale.Client.Analytics;
using Thornvale.Client.App;
using Thornvale.Client.Contracts.Maps;
using Thornvale.Client.Contracts.Onboarding;
using Thornvale.Client.Contracts.Shop;
using Thornvale.Client.Services.Battles;
using Thornvale.Client.Services.Bundles;
using Thornvale.Client.Services.Calendars;
using Thornvale.Client.Services.Notifications;
using Thornvale.Client.Services.Switches;
using Thornvale.Client.Ui.Framework;
using Thornvale.Client.Ui.Panels;
using static Thornvale.Client.Ui.Navigation.ApplicationFeatures;

namespace Thornvale.Client.Ui.Navigation;

/// <summary>
/// The one way from feature to feature. It decides what comes next: what must be seen before, where going back leads, and whether the player may go there.
/// </summary>
public sealed partial class ApplicationNavigation(
    NavigationManager navigationManager,
    BackButtonManager backButtonManager,
    FeaturesManager featuresManager,
    WindowStack windowStack,
    ToastManager2 toastManager,
    InGameNotificationsService notifications,
    ApplicationLifeCycle applicationLifeCycle,
    AssetBundleManager assetBundleManager,
    ABTestService abTestService,
    Gamestate gamestate,
    AnalyticsManager analytics,
    MultiBattleService multiBattleService,
    MainLoop loop,
    ILog log,
    CalendarsService calendarsService,
    ITutorialManager tutorialManager,
    IShopStateIndicator shopStateIndicator,
    ProcessingPanelHelper processing)
{
    public const int CANT_NAVIGATE_ANYWHERE = -1;
    public const int FEATURE_LOCKED = -2;

    /// <summary>What is shown next, before anything else.</summary>
    readonly List<(string Feature, object? Parameters)> _queue = [];
    bool _calendarOffered;

    /// <summary>Opens a feature from the one on the screen, to which the player can then go back. While another change runs, nothing happens.</summary>
    public async Task GoToFeature(string feature, object? parameters = null)
    {
        if (navigationManager.InTransition) return;
        if (!navigationManager.Exists(feature))
        {
            log.Warn($"Feature {feature} doesn't exist");
            toastManager.Show(NavigationManager.ContentLocked());
            return;
        }
        WaitBehind();
        if (FeatureRules.CanGoBackToFeature(feature, navigationManager.CurrentElementName)) backButtonManager.PushActiveFeature();
        if (NeedMoreAssetBundles)
        {
            _queue.Add((feature, parameters)); // it follows the loading screen
            await SwitchFeature(LOADING_SCREEN, new LoadingScreenParameters(), checkForNotifications: false);
        }
        else await SwitchFeature(feature, parameters, checkForNotifications: true);
    }

    /// <summary>Whoever goes on by himself comes back the same way first. What would have come next follows then.</summary>
    void WaitBehind()
    {
        Stack<(string Feature, object? Parameters)> waiting = [];
        while (TakeNext() is { } next) waiting.Push(next);
        foreach (var (feature, parameters) in waiting) backButtonManager.PushRestorePoint(new(feature, parameters));
    }

    /// <summary>Opens a feature without a way back to the one on the screen.</summary>
    public async Task SwitchFeature(string feature, object? parameters, bool checkForNotifications)
    {
        if (checkForNotifications && FeatureRules.CanShowFullscreenNotifications(feature) && ShowNewsBefore(feature, parameters))
        {
            await Continue(checkForNotifications: false);
            return;
        }
        if (feature == LOBBY && !TutorialActive && CalendarPrizeAvailable())
        {
            Forget();
            _queue.AddRange([(CALENDARS, null), (feature, parameters)]);
            await Continue(checkForNotifications: false);
            return;
        }
        if (feature == HEX_MAP && parameters is HexSceneParameters { HexMapKey.Id: "ashen_woods" }
            && !gamestate.OnBoardProgress.ContentTutorialProgress.ContainsKey(ContentType.DUNGEONS))
        {
            // The first dungeon is explained on the map of the dungeons.
            (feature, parameters) = (REGION_MAP, new RegionMapParameters { Mode = BattleType.DUNGEON });
        }
        if (feature == CUTSCENE)
        {
            _queue.Add((REGION_MAP, null)); // it follows the cutscene
            backButtonManager.Reset();
        }
        if (FeatureRules.NavigationRootFeature(feature)) Forget();
        tutorialManager.TriggerFeatureChange(feature, parameters);
        if (await navigationManager.SwitchTo(feature, parameters, arrived: () => backButtonManager.Remember(feature, parameters)))
            backButtonManager.Announce(feature, parameters);
    }

    /// <summary>Shows whatever comes next: what waits, the running lesson, a link, the calendar, or the lobby.</summary>
    public async Task Continue(bool checkForNotifications)
    {
        if (TakeNext() is { } next) await SwitchFeature(next.Feature, next.Parameters, checkForNotifications);
        else if (TutorialActive) await ResumeTutorial();
        else if (await OpenPendingLink()) return; // a calendar waits on the way home
        else if (CalendarPrizeAvailable()) await GoToFeature(CALENDARS);
        else await OpenLobbyAsync();
    }

    /// <summary>The game itself leads the player somewhere. It waits for its turn, and what would have come next is shown afterwards.</summary>
    public async Task MoveTo(string feature, object? parameters = null)
    {
        await Free();
        await SwitchFeature(feature, parameters, checkForNotifications: false);
    }

    public async Task ContinueWhenFree()
    {
        await Free();
        await Continue(checkForNotifications: false);
    }

    Task Free() => loop.Until(() => !navigationManager.InTransition);

    /// <summary>Comes before all that waits already.</summary>
    public void ShowNext(string feature, object? parameters = null) => _queue.Insert(0, (feature, parameters));

    /// <summary>Nothing that was leads back, and nothing waits any more.</summary>
    public void Forget()
    {
        backButtonManager.Reset();
        _queue.Clear();
    }

    /// <summary>What no feature was made for is passed over, so that the rest is seen.</summary>
    (string Feature, object? Parameters)? TakeNext()
    {
        while (_queue.Count > 0)
        {
            var next = _queue[0];
            _queue.RemoveAt(0);
            if (navigationManager.Exists(next.Feature)) return next;
        }
        return null;
    }

    public Task ResumeTutorial() => GoToFeature(tutorialManager.StartingFeature.Feature, tutorialManager.StartingFeature.Parameters);

    bool TutorialActive => tutorialManager.IsActive;

    /// <summary>A prize is offered once; a player who leaves it there is not sent back to it.</summary>
    bool CalendarPrizeAvailable()
    {
        var waits = navigationManager.Exists(CALENDARS) && calendarsService.HasPrizeToClaim();
        var offer = waits && !_calendarOffered;
        _calendarOffered = waits;
        return offer;
    }

    /// <summary>Opens a feature when the player has unlocked it.</summary>
    /// <param name="allowFallback">Opens the place that unlocks it otherwise.</param>
    public Result TryOpenFeature(string feature, object? parameters = null, bool allowFallback = false)
    {
        if (!FeatureRules.CanNavigateAnywhere(navigationManager.CurrentElement, navigationManager.CurrentElementName))
            return new("Can't navigate anywhere", "Can't navigate anywhere", CANT_NAVIGATE_ANYWHERE);
        var open = (Feature: feature, Parameters: parameters);
        if (!(allowFallback ? featuresManager.TryFallbackFeature(feature, parameters, out open) : featuresManager.IsFeatureUnlocked(feature, parameters)))
            return new("Feature locked", "Feature locked", FEATURE_LOCKED);
        GoToFeature(open.Feature, open.Parameters).Forget();
        return Result.Ok;
    }
}
