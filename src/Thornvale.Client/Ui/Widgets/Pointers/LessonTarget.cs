using Thornvale.Client.Ui.Framework;
using Thornvale.Client.Ui.Navigation;

namespace Thornvale.Client.Ui.Widgets;

/// <summary>Lifts what a lesson is about out of its screen, and lets the hand point at it. One thing at a time.</summary>
public sealed class LessonTarget : Component
{
    [Inject] ObjectHighlighter2 _objectHighlighter = null!;
    [Inject("WidgetOverlay")] WidgetLayer _widgetOverlay = null!;
    SceneObject? _target, _beside;

    /// <param name="target">Null puts all back.</param>
    /// <param name="beside">Belongs to it. Both are only to be looked at then.</param>
    public void PointAt(SceneObject? target, SceneObject? beside = null)
    {
        if (target == _target) return;
        _objectHighlighter.SetHighlight(_target, false);
        _objectHighlighter.SetHighlight(_beside, false);
        (_target, _beside) = (target, beside);
        _objectHighlighter.SetHighlight(target, true, inputEnabled: beside == null);
        _objectHighlighter.SetHighlight(beside, true);
        if (target != null && beside == null) TutorialHandPointerHelper.ShowHand(_widgetOverlay, target.Rect);
        else TutorialHandPointerHelper.HideHand(_widgetOverlay);
    }
}
