using Thornvale.Client.Contracts.Onboarding;
using Thornvale.Client.Services.Calendars;
using Thornvale.Client.Services.Inbox;
using Thornvale.Client.Services.Quests;
using Thornvale.Maps.Offers;
using Thornvale.Maps.Regions;

namespace Thornvale.Maps.Overlay;

/// <summary>The icons at the sides of the lobby and of the region maps: which are there, which are open, and which have news.</summary>
public sealed class IconsOverlay(Gamestate gamestate, FeatureGuide guide, InGameNotificationsService notifications, IServerClock clock, OfferIcons offers,
    PlayerInboxRewardsService inboxRewards, RedDots redDots, PlaytimeRewardsService playtime, PodIcon path, IOnboardingState onboarding)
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

    IReadOnlyList<Button> _visibleButtons = [];

    readonly Dictionary<Button, ButtonState> _buttons = Ways.Keys.ToDictionary(button => button, _ => new ButtonState());

    /// <summary>What each button opens.</summary>
    public static readonly IReadOnlyDictionary<Button, Destination> Ways = new Dictionary<Button, Destination>
    {
        [Button.CALENDAR] = Destinations.Calendars,
        [Button.REFERRALS] = Destinations.Referrals,
        [Button.PVP] = Destinations.Pvp,
        [Button.EVENT] = Destinations.Events,
        [Button.TITAN] = Destinations.Titan,
        [Button.DUNGEON] = RegionMapModule.Dungeons,
        [Button.INBOX] = Destinations.Inbox,
    };

    public event Action? OnChange;

    /// <summary>What stands behind an icon has just opened, and the icon shows it.</summary>
    public event Action<Button>? OnButtonUnlocked;

    public IconsMode Mode { get; private set; }
    public Button HighlightedButton { get; private set; }
    /// <summary>Switches the map between campaign and dungeons.</summary>
    public Action? DungeonIconAction { get; private set; }

    /// <summary>A lesson shows only what it needs.</summary>
    public bool HideNonEssentialButtons { get; set; }
    public bool LockButtonsForOnboarding { get; set; }

    /// <summary>Plays how the buttons open after a lesson.</summary>
    public Func<Task>? OnUnlockButtons { get; set; }

    /// <summary>When the next reward in the inbox is lost, in server seconds; 0 while there is time.</summary>
    public long InboxNextItemExpirationUnder48H { get; private set; }

    /// <summary>When the running event ends, in server seconds; 0 for none.</summary>
    public long EventTimestamp { get; private set; }

    /// <summary>It has a name of its own, and comes before all others.</summary>
    public bool IsTournament { get; private set; }

    /// <summary>When the player has played long enough for the next prize; 0 when he has them all.</summary>
    public long PlaytimeTimestamp => playtime.GetTimestampOfNextReward();

    /// <summary>The present step of the Path.</summary>
    public PodIcon PodIcon => path;

    public IReadOnlyList<IconDef> OfferIcons { get; private set; } = [];

    public ButtonState? GetButtonState(Button button) => _buttons.GetValueOrDefault(button);

    /// <summary>Whose click it was, for the statistics.</summary>
    public string GetSource() => Mode switch
    {
        IconsMode.LOBBY => "Lobby",
        IconsMode.CAMPAIGN => "RegionMapCampaign",
        _ => "RegionMapDungeon",
    };

    public void StartUp(IReadOnlyList<Button> visibleButtons, IconsMode mode, Action? dungeonIconAction = null)
    {
        (_visibleButtons, Mode, DungeonIconAction) = (visibleButtons, mode, dungeonIconAction);
        HideNonEssentialButtons = gamestate.ScheduledOnboarding.Length > 0;
    }

    public void TearDown() => (_visibleButtons, DungeonIconAction) = ([], null);

    public void UpdateState(IconsMode mode)
    {
        Mode = mode;
        foreach (var (button, state) in _buttons)
        {
            state.Visible = _visibleButtons.Contains(button) && !(button == Button.TITAN && HideNonEssentialButtons);
            state.Unlocked = IsUnlocked(button);
            state.Notification = state.Unlocked && !onboarding.IsActive && IsCalling(button);
        }
        OfferIcons = HideNonEssentialButtons ? [] : offers.Prepare(GetSource());
        var (events, now) = (gamestate.EventsCollection, clock.CurrentServerTime);
        var current = events.GetCurrentTournament(now) ?? events.GetCurrentEvent(now);
        IsTournament = current is { IsTournament: true };
        EventTimestamp = current is { State.Status: EventState.EventCurrentState.STARTED } ? current.Data.EndTimestamp : 0;
        InboxNextItemExpirationUnder48H = inboxRewards.GetNextInboxItemExpirationUnder48H();
        path.SetSource(mode switch { IconsMode.LOBBY => "lobby", IconsMode.CAMPAIGN => "campaign", _ => "rift" });
        path.SetUnlocked(!LockButtonsForOnboarding);
        OnChange?.Invoke();
        if (mode != IconsMode.DUNGEON) Announce(ContentType.DUNGEONS, Button.DUNGEON); // who is there knows
        Announce(ContentType.TITAN, Button.TITAN);
    }

    /// <summary>Once, and only where the player sees it.</summary>
    void Announce(ContentType content, Button button)
    {
        if (OnButtonUnlocked == null || _buttons[button] is not { Visible: true, Unlocked: true }) return;
        if (gamestate.NotificationCollection.CheckNotification<NewContentNotificationDetails>(IsIt)) OnButtonUnlocked(button);
        notifications.ClearNotification<NewContentNotificationDetails>(IsIt);

        bool IsIt(NewContentNotificationDetails news) => news.ContentType == content;
    }

    bool IsUnlocked(Button button) =>
        button == Button.DUNGEON && Mode == IconsMode.DUNGEON || !LockButtonsForOnboarding && guide.IsOpen(Ways[button]);

    /// <summary>The way to the dungeons leads back, too.</summary>
    bool IsCalling(Button button) => redDots.IsOn(button == Button.DUNGEON && Mode == IconsMode.DUNGEON ? RegionMapModule.Campaign : Ways[button]);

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
