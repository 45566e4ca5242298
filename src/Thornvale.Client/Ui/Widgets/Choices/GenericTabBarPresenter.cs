using Thornvale.Client.Ui.Framework;
using Thornvale.Client.Ui.Navigation;

namespace Thornvale.Client.Ui.Widgets;

/// <summary>Draws as many tabs as its model has, side by side.</summary>
public sealed class GenericTabBarPresenter : PanelBase<GenericTabBar>
{
    [SceneField] Template _tab = null!;
    [Inject] IAssets _assets = null!;
    [Inject] ObjectHighlighter2 _objectHighlighter = null!;
    [Inject("WidgetOverlay")] WidgetLayer _widgetOverlay = null!;
    readonly List<TabBarButton> _buttons = [];
    TabBarButton? _highlighted, _pointedByArrow, _pointedByHand;

    public IReadOnlyList<TabBarButton> Buttons => _buttons;

    protected override void BindModel()
    {
        while (_buttons.Count < Model.Buttons.Count) _buttons.Add(_tab.Instantiate<TabBarButton>(Object));
        foreach (var (index, button) in _buttons.Index()) DisposeOnUnbind(button.Subscribe(() => Model.ButtonClicked(index)));
        Follow(Model, Refresh);
    }

    protected override void UnbindModel() => PointAt(null, null, null);

    public override void Activate()
    {
        base.Activate();
        Object.LayoutNow(); // the lesson points at where the tabs are
        Refresh();
    }

    void Refresh()
    {
        foreach (var (index, button) in _buttons.Index())
        {
            var state = Model.Buttons.ElementAtOrDefault(index);
            button.Object.SetActive(state is { Visible: true });
            if (state == null) continue;
            (button.LabelIds, button.Selected, button.Notification, button.Interactable) = (state.Label, state.Selected, state.Notification, state.Enabled);
            button.Icon = state.Icon.Length > 0 ? _assets.Get<Sprite>(state.Icon) : null;
        }
        if (Object.Active) PointAt(At(Model.HighlightedButton), At(Model.PointedArrow), At(Model.PointedHand));
    }

    TabBarButton? At(int index) => index >= 0 ? _buttons.ElementAtOrDefault(index) : null;

    void PointAt(TabBarButton? highlighted, TabBarButton? byArrow, TabBarButton? byHand)
    {
        if (highlighted != _highlighted)
        {
            _objectHighlighter.SetHighlight(_highlighted?.Object, false);
            _objectHighlighter.SetHighlight(highlighted?.Object, true, Model.HighlightedButtonInputEnabled);
        }
        if (byArrow != _pointedByArrow)
        {
            if (byArrow == null) TutorialArrowHelper.HideArrow(_widgetOverlay);
            else TutorialArrowHelper.ShowArrow(_widgetOverlay, byArrow.Rect, new(24, -84));
        }
        if (byHand != _pointedByHand)
        {
            if (byHand == null) TutorialHandPointerHelper.HideHand(_widgetOverlay);
            else TutorialHandPointerHelper.ShowHand(_widgetOverlay, byHand.Rect, TutorialHandPointerHelper.BOTTOM_LEFT_TO_CENTER);
        }
        (_highlighted, _pointedByArrow, _pointedByHand) = (highlighted, byArrow, byHand);
    }
}
