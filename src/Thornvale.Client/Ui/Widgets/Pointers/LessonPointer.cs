using Thornvale.Client.Ui.Framework;
using Thornvale.Client.Ui.Navigation;

namespace Thornvale.Client.Ui.Widgets;

/// <summary>Points at one thing at a time while a lesson speaks of it: it is lifted out of the dark, takes clicks, and has a hand on it.</summary>
public sealed class LessonPointer : Component
{
    [Inject] ObjectHighlighter2 _objectHighlighter = null!;
    [Inject("WidgetOverlay")] WidgetLayer _widgetOverlay = null!;
    SceneObject? _target, _beside;

    /// <param name="target">Nothing ends it.</param>
    /// <param name="rotation">From which side the hand points, in degrees.</param>
    /// <param name="beside">Belongs to the target. Both are only to be looked at then.</param>
    public void PointAt(SceneObject? target, float rotation = TutorialHandPointerHelper.BOTTOM_RIGHT_TO_CENTER, SceneObject? beside = null)
    {
        if (target == _target) return;
        _objectHighlighter.SetHighlight(_target, false);
        _objectHighlighter.SetHighlight(_beside, false);
        (_target, _beside) = (target, beside);
        _objectHighlighter.SetHighlight(target, true, inputEnabled: beside == null);
        _objectHighlighter.SetHighlight(beside, true);
        if (target != null && beside == null) TutorialHandPointerHelper.ShowHand(_widgetOverlay, target.Rect, rotation);
        else TutorialHandPointerHelper.HideHand(_widgetOverlay);
    }
}
