using Thornvale.Client.Services.Formatting;
using Thornvale.Client.Services.Localization;
using Thornvale.Client.Ui.Framework;
using Thornvale.Client.Ui.Kit;
using Thornvale.Client.Ui.Navigation;
using Thornvale.Client.Ui.Widgets;
using Thornvale.Core.Shared;
using Thornvale.Maps.Offers;
using Button = Thornvale.Maps.Overlay.IconsOverlay.Button;

namespace Thornvale.Maps.Overlay;

public sealed class IconsOverlayPresenter : PanelBase<IconsOverlay>, IUpdate
{
    const float StaggerTime = .3f;

    /// <summary>In a wide window the icons stand beside the maps, not on them.</summary>
    const float MostWidth = 1380;

    [SceneField] RectTransform _sides = null!;

    [SceneField] SideIcon _inboxButton = null!, _calendarButton = null!, _referralsButton = null!, _eventButton = null!;
    [SceneField] SideIcon _titanButton = null!, _dungeonButton = null!, _pvpButton = null!;
    [SceneField] IconSlot[] _offers = null!;
    [SceneField] Sprite _dungeonIcon = null!, _campaignIcon = null!;
    [Inject] IconsOverlayClicks _clicks = null!;
    [Inject] ObjectHighlighter2 _objectHighlighter = null!;
    [Inject("WidgetOverlay")] WidgetLayer _widgetOverlay = null!;
    [Inject] IServerClock _clock = null!;
    [Inject] LocalizationManager _localizationManager = null!;
    SideIcon? _highlighted;
    bool _unlockAnimationInProgress;

    (Button Button, SideIcon Icon)[] Icons =>
    [
        (Button.INBOX, _inboxButton), (Button.CALENDAR, _calendarButton), (Button.EVENT, _eventButton), (Button.REFERRALS, _referralsButton),
        (Button.TITAN, _titanButton), (Button.DUNGEON, _dungeonButton), (Button.PVP, _pvpButton),
    ];

    protected override void BindModel()
    {
        foreach (var (button, icon) in Icons) DisposeOnUnbind(icon.Subscribe(() => _clicks.ButtonClicked(button)));
        Model.OnChange += Refresh;
        Model.OnButtonUnlocked += UnlockButton;
        Model.OnUnlockButtons = UnlockButtonsAnim;
        DisposeOnUnbind(_clock.Subscribe(ShowTimers));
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
        foreach (var (place, slot) in _offers.Index()) slot.SetIcons([.. Model.OfferIcons.Where(icon => icon.Slot == place)]);
        var showsDungeons = Model.Mode == IconsOverlay.IconsMode.DUNGEON;
        _dungeonButton.LabelIds = showsDungeons ? "campaign.icon.label" : "dungeons.icon.label";
        _dungeonButton.Icon = showsDungeons ? _campaignIcon : _dungeonIcon;
        ShowTimers(_clock.CurrentServerTime);
        RefreshHighlight();
    }

    void ShowTimers(long now)
    {
        ShowTimer(_eventButton, Model.EventTimestamp - now, "events.icon.label");
        ShowTimer(_inboxButton, Model.InboxNextItemExpirationUnder48H - now, "inbox.icon.label");
    }

    /// <summary>The time that is left, in place of the name.</summary>
    void ShowTimer(SideIcon icon, long left, string name) =>
        (icon.Label, icon.LabelIds) = left > 0 ? (_localizationManager.FormatAsTimer(left, 2), "") : ("", name);

    void RefreshHighlight()
    {
        var target = Model.HighlightedButton switch
        {
            Button.INBOX => _inboxButton,
            Button.TITAN => _titanButton,
            Button.CALENDAR => _calendarButton,
            _ => null,
        };
        if (target == _highlighted) return;
        if (_highlighted != null)
        {
            _objectHighlighter.SetHighlight(_highlighted.Object, false, true);
            TutorialHandPointerHelper.HideHand(_widgetOverlay);
        }
        _highlighted = target;
        if (target == null) return;
        _objectHighlighter.SetHighlight(target.Object, true, true);
        TutorialHandPointerHelper.ShowHand(_widgetOverlay, target.Rect);
    }

    void UnlockButton(Button button) => _ = Icons.First(entry => entry.Button == button).Icon.Rect.PunchScale(.2f, .5f, 3);

    async Task UnlockButtonsAnim()
    {
        _unlockAnimationInProgress = true;
        try
        {
            foreach (var (button, icon) in Icons.Where(entry => Model.GetButtonState(entry.Button)!.Visible))
            {
                await Game.Loop.Delay(StaggerTime, Lifetime);
                icon.Off = false;
                UnlockButton(button);
            }
        }
        finally
        {
            _unlockAnimationInProgress = false;
            Refresh();
        }
    }
}
