using System.Numerics;
using Thornvale.Stage;

namespace Thornvale.Client.Ui.Widgets;

/// <summary>A hand that drags from one thing to another.</summary>
public sealed class TutorialHandDragger : Component
{
    [SceneField] TutorialHand _hand = null!;
    [SceneField] float _handMovementDuration = .8f;
    Vector2 _dragStart, _dragEnd;

    public void Setup(Vector2 start, Vector2 end, float rotation = TutorialHandPointerHelper.BOTTOM_RIGHT_TO_CENTER)
    {
        (_dragStart, _dragEnd) = (start, end);
        _hand.Rotation = rotation;
    }

    /// <summary>Shown again, it begins anew between its new places.</summary>
    public void SetVisible(bool visible)
    {
        if (visible && Object.ActiveSelf) OnEnable();
        else Object.SetActive(visible);
    }

    protected override void OnEnable() => _hand.Play(Rect.MoveTo(_dragEnd, _handMovementDuration).From(_dragStart));
    protected override void OnDisable() => _hand.Stop();
}
