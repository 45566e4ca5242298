using Thornvale.Client.Ui.Framework;
using Thornvale.Client.Ui.Navigation;

namespace Thornvale.Client.Ui.Widgets;

/// <summary>Points at one thing at a time while a lesson speaks of it: it is lifted out of the dark, takes clicks, and has a hand on it.</summary>
public sealed class LessonPointer : Component
{
    [Inject] ObjectHighlighter2 _objectHighlighter = null!;
    [Inject("WidgetOverlay")] WidgetLayer _widgetOverlay = null!;
    SceneObject? _target;

    /// <param name="target">Nothing ends it.</param>
    /// <param name="rotation">From which side the hand points, in degrees.</param>
    public void PointAt(SceneObject? target, float rotation = TutorialHandPointerHelper.BOTTOM_RIGHT_TO_CENTER)
    {
        if (target == _target) return;
        _objectHighlighter.SetHighlight(_target, false);
        _objectHighlighter.SetHighlight(_target = target, true, inputEnabled: true);
        if (target == null) TutorialHandPointerHelper.HideHand(_widgetOverlay);
        else TutorialHandPointerHelper.ShowHand(_widgetOverlay, target.Rect, rotation);
    }
}
