using Thornvale.Client.Analytics;
using Thornvale.Client.Services.Dragons;
using Thornvale.Client.Contracts.Market;
using Thornvale.Client.Contracts.Onboarding;
using Thornvale.Client.Services.Guilds;
using Thornvale.Client.Services.Notifications;
using Thornvale.Client.Services.Onboarding;
using Thornvale.Client.Services.Promotions.Videos;
using Thornvale.Client.Services.Summoning;
using Thornvale.Client.Ui.Framework;
using Thornvale.Client.Ui.Navigation;
using Thornvale.Core.Model.State;
using Thornvale.Core.Shared.Signals;

namespace Thornvale.Client.Ui.Bars;

/// <summary>The ways into the main features: which are there, which are open, and which have news.</summary>
public sealed partial class BottomBar(
    Gamestate gamestate,
    SignalBus signalBus,
    ApplicationNavigation applicationNavigation,
    BackButtonManager backButtonManager,
    InGameNotificationsService notifications,
    ScrollsBoostService scrollsBoostService,
    AnalyticsManager analytics,
    FeatureGuide guide,
    GuildsService guildsService,
    RewardedVideoOfferHelper rewardedVideos,
    ILog log,
    IOnboardingState onboarding,
    FirstCalls firstCalls,
    DragonsTavernService dragonsTavernService) : IInitialize, IDisposable, IChanges
{
    public enum Button { NONE, BACK, SHOP, MISSIONS, ALTAR, ALTAR_BOOST, LOBBY, HEROES, GUILD, DRAGONS_TAVERN }

    public sealed class ButtonState
    {
        public bool Visible { get; set; } = true;
        public bool Highlighted { get; set; }
        public bool Unlocked { get; set; } = true;
        public bool Notification { get; set; }
    }

    /// <summary>What may be closed.</summary>
    static readonly Dictionary<Button, Destination> Ways = new()
    {
        [Button.SHOP] = Destinations.Shop,
        [Button.MISSIONS] = Destinations.Missions,
        [Button.GUILD] = Destinations.Guilds,
        [Button.DRAGONS_TAVERN] = Destinations.Tavern,
    };

    readonly Dictionary<Button, ButtonState> _buttons = new()
    {
        [Button.BACK] = new() { Visible = false },
        [Button.SHOP] = new(),
        [Button.MISSIONS] = new() { Unlocked = false },
        [Button.ALTAR] = new(),
        [Button.ALTAR_BOOST] = new() { Visible = false },
        [Button.LOBBY] = new(),
        [Button.HEROES] = new(),
        [Button.GUILD] = new() { Unlocked = false },
        [Button.DRAGONS_TAVERN] = new() { Unlocked = false },
    };
    IDisposable? _gamestateChanges, _configChanges;

    public event Action? OnChange;

    /// <summary>Content has just been unlocked, and its button shows it.</summary>
    public event Action<Button>? OnUnlockButton;

    /// <summary>The screen on which the bar is shown, for the statistics.</summary>
    public string Source { get; set; } = "";

    /// <summary>Until then the guild can't be opened.</summary>
    public bool GuildSynchronized { get; private set; }

    public void Initialize()
    {
        _gamestateChanges = signalBus.Subscribe<OnGamestateChangedSignal>(Refresh);
        _configChanges = signalBus.Subscribe<OnConfigChangedSignal>(Refresh);
        guildsService.OnGuildDataChanged += Refresh;
        Refresh();
    }

    public void Dispose()
    {
        _gamestateChanges?.Dispose();
        _configChanges?.Dispose();
        guildsService.OnGuildDataChanged -= Refresh;
    }

    public ButtonState? GetButtonState(Button button) => _buttons.GetValueOrDefault(button);

    /// <summary>Others hear of it with the next <see cref="HighlightButton"/>.</summary>
    public void SetButtonVisibility(Button button, bool visible) => _buttons[button].Visible = visible;

    /// <summary>Only one button is highlighted, or none.</summary>
    public void HighlightButton(Button highlighted)
    {
        foreach (var (button, state) in _buttons) state.Highlighted = button == highlighted;
        OnChange?.Invoke();
    }

    public void Refresh()
    {
        GuildSynchronized = guildsService.IsGuildSynchronized;
        foreach (var (button, destination) in Ways) _buttons[button].Unlocked = guide.IsOpen(destination);
        _buttons[Button.ALTAR_BOOST].Visible = scrollsBoostService.IsAnyBoostActive();
        _buttons[Button.ALTAR].Visible = !_buttons[Button.ALTAR_BOOST].Visible;
        foreach (var (button, state) in _buttons) state.Notification = state.Unlocked && HasNews(button) && !firstCalls.IsQuiet(PlaceOf(button));
        ActiveContent();
        OnChange?.Invoke();
    }

    static FirstCalls.Place PlaceOf(Button button) => button switch
    {
        Button.ALTAR or Button.ALTAR_BOOST => FirstCalls.Place.ALTAR,
        Button.HEROES => FirstCalls.Place.HEROES,
        Button.LOBBY => FirstCalls.Place.LEXICON, // which stands there
        _ => FirstCalls.Place.OTHERS,
    };

    bool HasNews(Button button) => button switch
    {
        // A running lesson keeps these quiet.
        Button.SHOP => !InLesson && Waits(NotificationType.FREE_CRM_PROMOTION),
        Button.ALTAR => !InLesson && Waits<InGameNotificationDetails>(details =>
            details is LootboxNotificationDetails or HeroShardNotificationDetails or ScrollShardNotificationDetails),
        Button.ALTAR_BOOST => !InLesson && Waits<LootboxNotificationDetails>(_ => true),
        Button.HEROES => !InLesson && Waits<HeroListNotificationDetails>(_ => true),
        Button.MISSIONS => !InLesson && Waits(NotificationType.DAILY_MISSION, NotificationType.WEEKLY_MISSION, NotificationType.MONTHLY_MISSION),
        Button.GUILD => Waits(NotificationType.KICKED_FROM_GUILD, NotificationType.JOINED_A_GUILD, NotificationType.NEW_TITAN, NotificationType.ADDITIONAL_TITAN_KEY)
            || guildsService.CanManageJoinRequests && Waits(NotificationType.NEW_GUILD_JOIN_REQUEST)
            || guildsService.HasSomethingToCollect,
        Button.LOBBY => Waits(NotificationType.TRAINING_COMPLETE, NotificationType.STAR_REWARD)
            || guide.Exists(Destinations.Market) && Waits([.. MarketKind.All.Where(market => market.CallsHome).Select(market => market.News)])
            || guide.Exists(Destinations.Index) && Waits(NotificationType.NEW_HERO_IN_INDEX, NotificationType.NEW_RELIC_IN_INDEX)
            || rewardedVideos.CanShowDotNotification("Lobby"),
        Button.DRAGONS_TAVERN => Waits(NotificationType.NEW_DRAGONS_TAVERN_MISSION) || dragonsTavernService.AnyMissionWaitingForClaim,
        _ => false,
    };

    bool InLesson => onboarding.IsActive;
    bool Waits(params NotificationType[] types) => Waits<InGameNotificationDetails>(details => types.Contains(details.Type));
    bool Waits<T>(Predicate<T> which) where T : InGameNotificationDetails => gamestate.NotificationCollection.CheckNotification(which);

    /// <summary>Each new content is announced once.</summary>
    void ActiveContent()
    {
        foreach (var (_, details) in gamestate.NotificationCollection.GetNotifications<NewContentNotificationDetails>().Where(news => IsOurs(news.Value)))
            OnUnlockButton?.Invoke(details.ContentType == ContentType.GUILD ? Button.GUILD : Button.MISSIONS);
        notifications.ClearNotification<NewContentNotificationDetails>(IsOurs);

        static bool IsOurs(NewContentNotificationDetails news) => news.ContentType is ContentType.GUILD or ContentType.QUEST;
    }
}
