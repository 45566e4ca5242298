using Thornvale.Client.Ui.Framework;
using Thornvale.Client.Ui.Kit;
using Thornvale.Client.Ui.Navigation;
using Thornvale.Client.Ui.Widgets;

namespace Thornvale.Client.Ui.Bars;

public sealed class CustomActionBottomBarPresenter : PanelBase<CustomActionBottomBar>
{
    [SceneField] BarButton _backButton = null!;
    [SceneField] CanvasGroup _background = null!;
    [SceneField] RectTransform _buttonsGroup = null!;
    [SceneField] Template _actionButton = null!;
    [Inject] ObjectHighlighter2 _objectHighlighter = null!;
    [Inject("WidgetOverlay")] WidgetLayer _widgetOverlay = null!;
    readonly List<CustomActionButton> _actionButtons = [];
    SceneObject? _highlighted;

    protected override void BindModel()
    {
        while (_actionButtons.Count < Model.ActionButtons.Count) _actionButtons.Add(_actionButton.Instantiate<CustomActionButton>(_buttonsGroup.Object));
        foreach (var (index, button) in Model.ActionButtons.Index()) DisposeOnUnbind(_actionButtons[index].Subscribe(button));
        DisposeOnUnbind(_backButton.Subscribe(Model.BackClicked));
        Model.OnChanged += Refresh;
        Refresh();
    }

    protected override void UnbindModel()
    {
        Model.OnChanged -= Refresh;
        Highlight(null);
    }

    public override async Task Show(IPresenter? previous, CancellationToken cancel)
    {
        await base.Show(previous, cancel);
        if (HasModel) Refresh(); // the buttons have their places, and a lesson can point at them
    }

    public override Task Hide(IPresenter? next, CancellationToken cancel)
    {
        Highlight(null);
        return base.Hide(next, cancel);
    }

    void Refresh()
    {
        _background.Alpha = Model.EnableBackground ? 1 : 0;
        _backButton.Object.SetActive(Model.BackButtonVisible);
        foreach (var (index, view) in _actionButtons.Index()) view.Show(Model.ActionButtons.ElementAtOrDefault(index));
        Highlight(Model.BackButtonHighlighted ? _backButton.Object
            : Model.HighlightedButton is { } button ? _actionButtons[Model.ActionButtons.Index().First(other => other.Item == button).Index].Object
            : null);
    }

    void Highlight(SceneObject? target)
    {
        if (target == _highlighted || target is { Active: false }) return;
        _objectHighlighter.SetHighlight(_highlighted, false);
        _objectHighlighter.SetHighlight(_highlighted = target, true, inputEnabled: true);
        if (target == null) TutorialHandPointerHelper.HideHand(_widgetOverlay);
        else TutorialHandPointerHelper.ShowHand(_widgetOverlay, target.Rect, TutorialHandPointerHelper.TOP_TO_DOWN);
    }
}
