using Thornvale.Client.Ui.Framework;
using Thornvale.Client.Ui.Kit;
using Thornvale.Client.Ui.Widgets;

namespace Thornvale.Client.Ui.Bars;

public sealed class CustomActionBottomBarPresenter : PanelBase<CustomActionBottomBar>
{
    [SceneField] BarButton _backButton = null!;
    [SceneField] CanvasGroup _background = null!;
    [SceneField] RectTransform _buttonsGroup = null!;
    [SceneField] Template _actionButton = null!;
    [SceneField] LessonPointer _lesson = null!;
    readonly List<CustomActionButton> _actionButtons = [];

    protected override void BindModel()
    {
        while (_actionButtons.Count < Model.ActionButtons.Count) _actionButtons.Add(_actionButton.Instantiate<CustomActionButton>(_buttonsGroup.Object));
        foreach (var (index, button) in Model.ActionButtons.Index()) DisposeOnUnbind(_actionButtons[index].Subscribe(button));
        DisposeOnUnbind(_backButton.Subscribe(Model.BackClicked));
        Follow(Model, Refresh);
    }

    protected override void UnbindModel() => _lesson.PointAt(null);

    public override void Activate()
    {
        base.Activate();
        if (HasModel) Refresh(); // the buttons have their places, and a lesson can point at them
    }

    public override Task Hide(IPresenter? next, CancellationToken cancel)
    {
        _lesson.PointAt(null);
        return base.Hide(next, cancel);
    }

    void Refresh()
    {
        _background.Alpha = Model.EnableBackground ? 1 : 0;
        _background.BlocksRaycasts = Model.EnableBackground;
        _backButton.Object.SetActive(Model.BackButtonVisible);
        foreach (var (index, view) in _actionButtons.Index())
        {
            var shown = Model.ActionButtons.ElementAtOrDefault(index);
            view.Show(shown, isOff: Model.BackButtonHighlighted || Model.HighlightedButton != null && Model.HighlightedButton != shown);
        }
        Highlight(Model.BackButtonHighlighted ? _backButton.Object
            : Model.HighlightedButton is { } button ? _actionButtons[Model.ActionButtons.Index().First(other => other.Item == button).Index].Object
            : null);
    }

    void Highlight(SceneObject? target)
    {
        if (target is not { Active: false }) _lesson.PointAt(target, TutorialHandPointerHelper.TOP_TO_DOWN);
    }
}
