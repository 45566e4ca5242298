using System.Numerics;

namespace Thornvale.Client.Ui.Widgets;

/// <summary>A hand that drags from one thing to another.</summary>
public sealed class TutorialHandDragger : Component
{
    [SceneField] TutorialHand _hand = null!;
    [SceneField] float _handMovementDuration = .8f;
    Func<Vector2> _dragStart = () => default, _dragEnd = () => default;

    /// <param name="start">Tells the place anew in each frame, like the end: the window may change its size.</param>
    public void Setup(Func<Vector2> start, Func<Vector2> end, float rotation = TutorialHandPointerHelper.BOTTOM_RIGHT_TO_CENTER)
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

    protected override void OnEnable()
    {
        Move(0);
        _hand.Play(Tween.Value(0, 1, _handMovementDuration, Move).For(this));
    }

    void Move(float part) => Rect.AnchoredPosition = Vector2.Lerp(_dragStart(), _dragEnd(), part);
    protected override void OnDisable() => _hand.Stop();
}
