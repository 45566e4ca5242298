using Thornvale.Client.Contracts.Calendars;
using Thornvale.Client.Contracts.Onboarding;
using Thornvale.Client.Ui.Navigation;
using Thornvale.Core.Model.State;
using Thornvale.Core.Shared;

namespace Thornvale.Maps.Overlay;

/// <summary>The icons at the sides of the lobby and of the region maps: which are there, which are open, and which have news.</summary>
public sealed class IconsOverlay
{
    public enum Button { NONE, SCROLL, CALENDAR, MARKET, TRAINING, LEXICON, REFERRALS, PVP, EVENT, TITAN, DUNGEON, INBOX, POD }

    /// <summary>The screen that shows the icons.</summary>
    public enum IconsMode { LOBBY, CAMPAIGN, DUNGEON }

    public sealed class ButtonState
    {
        public bool Visible { get; set; }
        public bool Unlocked { get; set; }
        public bool Notification { get; set; }
    }

    readonly Gamestate _gamestate;
    readonly NavigationManager _navigationManager;
    readonly IServerClock _clock;
    readonly IOnboardingState? _onboarding;
    readonly ICalendarsService? _calendars;
    IReadOnlyList<Button> _visibleButtons = [];

    readonly Dictionary<Button, ButtonState> _buttons = new Button[] { Button.CALENDAR, Button.REFERRALS, Button.PVP, Button.EVENT, Button.TITAN, Button.DUNGEON, Button.INBOX }
        .ToDictionary(button => button, _ => new ButtonState());

    /// <summary>What each button opens.</summary>
    static readonly Dictionary<Button, string> Features = new()
    {
        [Button.CALENDAR] = ApplicationFeatures.CALENDARS,
        [Button.REFERRALS] = ApplicationFeatures.REFERRALS,
        [Button.PVP] = ApplicationFeatures.PVP,
        [Button.EVENT] = ApplicationFeatures.EVENTS,
        [Button.TITAN] = ApplicationFeatures.GUILDS,
        [Button.INBOX] = ApplicationFeatures.INBOX,
    };

    public IconsOverlay(Gamestate gamestate, NavigationManager navigationManager, IServerClock clock, IOnboardingState? onboarding = null,
        ICalendarsService? calendars = null) =>
        (_gamestate, _navigationManager, _clock, _onboarding, _calendars) = (gamestate, navigationManager, clock, onboarding, calendars);

    public event Action? OnChange;

    public IconsMode Mode { get; private set; }
    public Button HighlightedButton { get; private set; }
    /// <summary>Switches the map between campaign and dungeons.</summary>
    public Action? DungeonIconAction { get; private set; }
    /// <summary>Shows the region that opens something, on the map that is shown already.</summary>
    public Action<string>? LockedFeatureIconAction { get; private set; }

    /// <summary>A lesson shows only what it needs.</summary>
    public bool HideNonEssentialButtons { get; set; }
    public bool LockButtonsForOnboarding { get; set; }

    /// <summary>Plays how the buttons open after a lesson.</summary>
    public Func<Task>? OnUnlockButtons { get; set; }

    /// <summary>When the running event ends, in server seconds; 0 for none.</summary>
    public long EventTimestamp { get; private set; }

    public ButtonState? GetButtonState(Button button) => _buttons.GetValueOrDefault(button);

    /// <summary>Whose click it was, for the statistics.</summary>
    public string GetSource() => Mode switch
    {
        IconsMode.LOBBY => "Lobby",
        IconsMode.CAMPAIGN => "RegionMapCampaign",
        _ => "RegionMapDungeon",
    };

    public void StartUp(IReadOnlyList<Button> visibleButtons, IconsMode mode, Action? dungeonIconAction = null, Action<string>? lockedFeatureAction = null)
    {
        (_visibleButtons, Mode, DungeonIconAction, LockedFeatureIconAction) = (visibleButtons, mode, dungeonIconAction, lockedFeatureAction);
        HideNonEssentialButtons = _gamestate.ScheduledOnboarding.Length > 0;
    }

    public void TearDown() => (_visibleButtons, DungeonIconAction, LockedFeatureIconAction) = ([], null, null);

    public void UpdateState(IconsMode mode)
    {
        Mode = mode;
        foreach (var (button, state) in _buttons)
        {
            state.Visible = _visibleButtons.Contains(button) && !(button == Button.TITAN && HideNonEssentialButtons);
            state.Unlocked = IsUnlocked(button);
            state.Notification = state.Unlocked && _onboarding is not { IsActive: true } && HasNews(button);
        }
        EventTimestamp = _gamestate.EventsCollection.GetCurrentEvent(_clock.CurrentServerTime) is { State.Status: EventState.EventCurrentState.STARTED } running ? running.Data.EndTimestamp : 0;
        OnChange?.Invoke();
    }

    /// <summary>A feature that the game does not have yet stays closed.</summary>
    bool IsUnlocked(Button button) => button switch
    {
        Button.DUNGEON => Mode == IconsMode.DUNGEON || _gamestate.OnBoardProgress.IsUnlocked(ContentType.DUNGEONS),
        _ when !_navigationManager.Exists(Features[button]) => false,
        Button.PVP => _gamestate.OnBoardProgress.IsUnlocked(ContentType.PVP_INFO),
        Button.TITAN => !LockButtonsForOnboarding && _gamestate.OnBoardProgress.IsUnlocked(ContentType.GUILD),
        _ => !LockButtonsForOnboarding,
    };

    bool HasNews(Button button) => button switch
    {
        Button.CALENDAR => _calendars is { HasPrizeToClaim: true },
        Button.INBOX => Waits<InboxNotificationDetails>() || Waits<NewsNotificationDetails>(),
        Button.REFERRALS => Waits<NewReferralNotificationDetails>(),
        Button.EVENT => Waits<NewEventNotificationDetails>(),
        Button.PVP => _gamestate.PvpData.IsCycleRewardReady || _gamestate.PvpData.IsSeasonRewardReady,
        Button.TITAN => _gamestate.NotificationCollection.CheckNotification<InGameNotificationDetails>(news => news.Type == NotificationType.NEW_TITAN),
        _ => false,
    };

    bool Waits<T>() where T : InGameNotificationDetails => _gamestate.NotificationCollection.CheckNotification<T>(_ => true);

    public void SetHighlightButton(Button button)
    {
        HighlightedButton = button;
        OnChange?.Invoke();
    }

    public async Task UnlockButtons()
    {
        LockButtonsForOnboarding = false;
        if (OnUnlockButtons is { } unlock) await unlock();
        UpdateState(IconsMode.LOBBY);
    }
}
