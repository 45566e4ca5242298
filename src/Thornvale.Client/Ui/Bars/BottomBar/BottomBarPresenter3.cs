using Thornvale.Client.Services.Switches;
using Thornvale.Client.Ui.Framework;
using Thornvale.Client.Ui.Kit;
using Thornvale.Client.Ui.Navigation;
using Thornvale.Client.Ui.Widgets;
using Button = Thornvale.Client.Ui.Bars.BottomBar.Button;

namespace Thornvale.Client.Ui.Bars;

public sealed class BottomBarPresenter3 : PanelBase<BottomBar>
{
    [SceneField] BarButton _back = null!, _shop = null!, _missions = null!, _altar = null!, _altarBoost = null!, _lobby = null!;
    [SceneField] BarButton _heroes = null!, _guild = null!, _dragonsTavern = null!;
    [Inject] ActiveFeaturesService _activeFeaturesService = null!;
    [Inject] ObjectHighlighter2 _objectHighlighter = null!;
    [Inject("WidgetOverlay")] WidgetLayer _widgetOverlay = null!;
    Dictionary<Button, BarButton> _buttons = [];
    bool _activeTutorialMode;

    public override void Initialize() => _buttons = new()
    {
        [Button.BACK] = _back,
        [Button.SHOP] = _shop,
        [Button.MISSIONS] = _missions,
        [Button.ALTAR] = _altar,
        [Button.ALTAR_BOOST] = _altarBoost,
        [Button.LOBBY] = _lobby,
        [Button.HEROES] = _heroes,
        [Button.GUILD] = _guild,
        [Button.DRAGONS_TAVERN] = _dragonsTavern,
    };

    protected override void BindModel()
    {
        foreach (var (button, view) in _buttons) DisposeOnUnbind(view.Subscribe(() => Model.ButtonClicked(button)));
        Model.OnTutorialStageChange += RefreshTutorial;
        Model.OnUnlockButton += UnlockButton;
        Follow(Model, Refresh);
    }

    protected override void UnbindModel()
    {
        Model.OnTutorialStageChange -= RefreshTutorial;
        Model.OnUnlockButton -= UnlockButton;
    }

    public override void Activate()
    {
        base.Activate();
        if (HasModel) RefreshTutorial(); // the buttons have their places
    }

    void Refresh()
    {
        foreach (var (button, view) in _buttons)
        {
            var state = Model.GetButtonState(button)!;
            view.Object.SetActive(state.Visible && (button != Button.DRAGONS_TAVERN || _activeFeaturesService.IsFeatureActive(Features.DRAGONS)));
            (view.Locked, view.Selected, view.Notification) = (!state.Unlocked, state.Highlighted, state.Notification);
        }
        _guild.Waiting = !Model.GuildSynchronized;
    }

    void UnlockButton(Button button) => _buttons[button].UnlockAnimation();

    /// <summary>A lesson lifts the button that it means, and points at it.</summary>
    void RefreshTutorial()
    {
        foreach (var (button, view) in _buttons)
        {
            var isLit = Model.TutorialMode && Model.TutorialButton == button || Model.IsBackLit && button == Button.BACK;
            _objectHighlighter.SetHighlight(view.Object, isLit, inputEnabled: true);
        }
        if (Model.TutorialMode && _buttons.TryGetValue(Model.TutorialButton, out var target))
            TutorialHandPointerHelper.ShowHand(_widgetOverlay, target.Rect, TutorialHandPointerHelper.TOP_TO_DOWN);
        else if (_activeTutorialMode) TutorialHandPointerHelper.HideHand(_widgetOverlay);
        _activeTutorialMode = Model.TutorialMode;
    }
}
