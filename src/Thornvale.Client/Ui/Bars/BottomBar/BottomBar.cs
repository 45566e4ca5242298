using Thornvale.Client.Analytics;
using Thornvale.Client.Contracts.Onboarding;
using Thornvale.Client.Services.Guilds;
using Thornvale.Client.Services.Notifications;
using Thornvale.Client.Services.Summoning;
using Thornvale.Client.Ui.Framework;
using Thornvale.Client.Ui.Navigation;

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
    ILog log,
    ITutorialManager onboarding,
    RedDots redDots) : IInitialize, IDisposable, IChanges
{
    public enum Button { NONE, BACK, SHOP, MISSIONS, ALTAR, ALTAR_BOOST, LOBBY, HEROES, GUILD, DRAGONS_TAVERN }

    public sealed class ButtonState
    {
        public bool Visible { get; set; } = true;
        public bool Highlighted { get; set; }
        public bool Unlocked { get; set; } = true;
        public bool Notification { get; set; }
    }

    static readonly Dictionary<Button, Destination> Ways = new()
    {
        [Button.SHOP] = Destinations.Shop,
        [Button.MISSIONS] = Destinations.Missions,
        [Button.ALTAR] = Destinations.Altar,
        [Button.ALTAR_BOOST] = Destinations.Altar,
        [Button.LOBBY] = Destinations.Lobby,
        [Button.HEROES] = Destinations.Heroes,
        [Button.GUILD] = Destinations.Guilds,
        [Button.DRAGONS_TAVERN] = Destinations.Tavern,
    };

    /// <summary>Their red dots stay while a lesson runs.</summary>
    static readonly Button[] Insistent = [Button.GUILD, Button.LOBBY, Button.DRAGONS_TAVERN];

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
        onboarding.ActiveOnboardingChanged += Refresh; // what was quiet in a lesson calls behind it
        Refresh();
    }

    public void Dispose()
    {
        _gamestateChanges?.Dispose();
        _configChanges?.Dispose();
        guildsService.OnGuildDataChanged -= Refresh;
        onboarding.ActiveOnboardingChanged -= Refresh;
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
        foreach (var (button, destination) in Ways)
        {
            _buttons[button].Unlocked = guide.IsOpen(destination);
            _buttons[button].Notification = redDots.IsOn(destination) && (!onboarding.IsActive || Insistent.Contains(button));
        }
        _buttons[Button.ALTAR_BOOST].Notification &= gamestate.NotificationCollection.Has<LootboxNotificationDetails>(); // it is about scrolls
        _buttons[Button.ALTAR_BOOST].Visible = scrollsBoostService.IsAnyBoostActive();
        _buttons[Button.ALTAR].Visible = !_buttons[Button.ALTAR_BOOST].Visible;
        ActiveContent();
        OnChange?.Invoke();
    }

    /// <summary>Each new content is announced once.</summary>
    void ActiveContent()
    {
        foreach (var (_, details) in gamestate.NotificationCollection.GetNotifications<NewContentNotificationDetails>().Where(news => IsOurs(news.Value)))
            OnUnlockButton?.Invoke(details.ContentType == ContentType.GUILD ? Button.GUILD : Button.MISSIONS);
        notifications.ClearNotification<NewContentNotificationDetails>(IsOurs);

        static bool IsOurs(NewContentNotificationDetails news) => news.ContentType is ContentType.GUILD or ContentType.QUEST;
    }
}
