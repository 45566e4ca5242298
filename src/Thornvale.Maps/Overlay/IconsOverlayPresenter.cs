using Thornvale.Client.Services.Chat;
using Thornvale.Client.Services.Refresh;
using Thornvale.Maps.Offers;
using Button = Thornvale.Maps.Overlay.IconsOverlay.Button;

namespace Thornvale.Maps.Overlay;

public sealed class IconsOverlayPresenter : PanelBase<IconsOverlay>, IUpdate
{
    const float StaggerTime = .3f;

    /// <summary>So long the player sees closed what has just opened.</summary>
    const float UnlockPause = .8f;

    /// <summary>In a wide window the icons stand beside the maps, not on them.</summary>
    const float MostWidth = 1380;

    [SceneField] RectTransform _sides = null!;
    [SceneField] LessonPointer _lesson = null!;

    [SceneField] SideIcon _inboxButton = null!, _calendarButton = null!, _referralsButton = null!, _eventButton = null!;
    [SceneField] SideIcon _titanButton = null!, _dungeonButton = null!, _pvpButton = null!;
    [SceneField] ChatMiniBarPresenter _chatBar = null!;
    [SceneField] TitanLobbyIcon _titan = null!;
    [SceneField] PodIconPresenter _podIcon = null!;
    [SceneField] IconSlot _offers = null!;
    [SceneField] SceneObject[] _besideLobby = null!, _besideRegions = null!, _besideDungeons = null!;
    [SceneField] Sprite _dungeonIcon = null!, _campaignIcon = null!;
    [Inject] IconsOverlayClicks _clicks = null!;
    [Inject] Func<Action, ChatBar> _createChatBar = null!;
    [Inject] ApplicationNavigation _navigation = null!;
    [Inject] RefreshTimer _refreshTimer = null!;
    [Inject] IServerClock _clock = null!;
    [Inject] LocalizationManager _localizationManager = null!;
    bool _unlockAnimationInProgress;

    (Button Button, SideIcon Icon)[] Icons =>
    [
        (Button.INBOX, _inboxButton), (Button.CALENDAR, _calendarButton), (Button.REFERRALS, _referralsButton),
        (Button.DUNGEON, _dungeonButton), (Button.PVP, _pvpButton), (Button.EVENT, _eventButton), (Button.TITAN, _titanButton),
    ];

    public override void Initialize()
    {
        RegisterPresenter(model => model.PodIcon, _podIcon);
        var chat = _createChatBar(() => _navigation.OpenStandaloneChat());
        RegisterPresenter(_ => chat, _chatBar);
    }

    protected override void BindModel()
    {
        foreach (var (button, icon) in Icons) DisposeOnUnbind(icon.Subscribe(() => _clicks.ButtonClicked(button)));
        Model.OnChange += Refresh;
        Model.OnButtonUnlocked += UnlockButton;
        Model.OnUnlockButtons = UnlockButtonsAnim;
        DisposeOnUnbind(_refreshTimer.AddListener(new()
        {
            Name = "The icons beside the lobby", OnTick = ShowTimers,
            Condition = now => IsOver(Model.EventTimestamp, now) || IsOver(Model.InboxNextItemExpirationUnder48H, now),
        }));
        DisposeOnUnbind(new GenericDisposable(() =>
        {
            Model.OnChange -= Refresh;
            Model.OnButtonUnlocked -= UnlockButton;
            Model.OnUnlockButtons = null;
        }));
        Model.UpdateState(Model.Mode);
    }

    public void Update(float dt) => _sides.SizeDelta = new(Math.Min(Rect.Size.X, MostWidth), 0);

    void Refresh()
    {
        if (_unlockAnimationInProgress) return;
        foreach (var (button, icon) in Icons)
        {
            var state = Model.GetButtonState(button)!;
            icon.Object.SetActive(state.Visible);
            (icon.Off, icon.Notification) = (!state.Unlocked, state.Notification);
        }
        var places = Model.Mode switch { IconsOverlay.IconsMode.CAMPAIGN => _besideRegions, IconsOverlay.IconsMode.DUNGEON => _besideDungeons, _ => _besideLobby };
        foreach (var (piece, place) in Icons.Select(entry => entry.Icon.Object).Concat([_offers.Object, _podIcon.Object]).Zip(places)) piece.SetParent(place);
        _offers.SetIcons(Model.OfferIcons);
        var showsDungeons = Model.Mode == IconsOverlay.IconsMode.DUNGEON;
        _dungeonButton.LabelIds = showsDungeons ? "campaign.icon.label" : "dungeons.icon.label";
        _dungeonButton.Icon = showsDungeons ? _campaignIcon : _dungeonIcon;
        _eventButton.LabelIds = Model.IsTournament ? "events.icon.tournament" : "events.icon.label";
        _chatBar.Object.SetActive(Model.Mode == IconsOverlay.IconsMode.LOBBY && !Model.HideNonEssentialButtons);
        ShowTimers(_clock.CurrentServerTime);
        RefreshHighlight();
    }

    static bool IsOver(long end, long now) => end > 0 && end < now;

    void ShowTimers(long now)
    {
        ShowTimer(_eventButton, Model.EventTimestamp - now);
        _titan.Setup(); // its break may have begun
        (_titanButton.Label, _titanButton.Note) = (_titan.Name, _titan.Note);
        ShowTimer(_calendarButton, Model.PlaytimeTimestamp - now);
        ShowTimer(_inboxButton, Model.InboxNextItemExpirationUnder48H - now);
    }

    void ShowTimer(SideIcon icon, long left) => icon.Note = left > 0 ? _localizationManager.FormatAsTimer(left, 2) : "";

    void RefreshHighlight() => _lesson.PointAt(Model.HighlightedButton switch
    {
        Button.INBOX => _inboxButton.Object,
        Button.TITAN => _titanButton.Object,
        Button.CALENDAR => _calendarButton.Object,
        _ => null,
    });

    void UnlockButton(Button button)
    {
        var icon = Icons.First(entry => entry.Button == button).Icon;
        icon.Off = true;
        Unlock([icon], UnlockPause).Forget();
    }

    Task UnlockButtonsAnim() => Unlock(Icons.Where(entry => Model.GetButtonState(entry.Button)!.Visible).Select(entry => entry.Icon), StaggerTime);

    async Task Unlock(IEnumerable<SideIcon> icons, float pause)
    {
        var cancel = CancelOnUnbind();
        _unlockAnimationInProgress = true;
        try
        {
            foreach (var icon in icons)
            {
                await Game.Loop.Delay(pause, cancel);
                icon.Off = false;
                _ = icon.Rect.PunchScale(.2f, .5f, 3);
            }
        }
        finally
        {
            _unlockAnimationInProgress = false;
            if (!cancel.IsCancellationRequested) Refresh();
        }
    }
}
