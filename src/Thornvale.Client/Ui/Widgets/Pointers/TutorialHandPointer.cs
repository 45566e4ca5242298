using System.Numerics;
using Thornvale.Stage;

namespace Thornvale.Client.Ui.Widgets;

/// <summary>A hand that taps one thing.</summary>
public sealed class TutorialHandPointer : Component
{
    [SceneField] TutorialHand _hand = null!;
    /// <summary>How far it draws back.</summary>
    [SceneField] float _handOffset = 130;
    [SceneField] float _handMovementDuration = .8f;

    public void Setup(Vector2 anchor, float rotation = TutorialHandPointerHelper.BOTTOM_RIGHT_TO_CENTER)
    {
        Rect.AnchoredPosition = anchor;
        _hand.Rotation = rotation;
    }

    public void SetVisible(bool visible) => Object.SetActive(visible);

    protected override void OnEnable() => _hand.Play(_hand.Hand.MoveTo(new(_handOffset, 0), _handMovementDuration));
    protected override void OnDisable() => _hand.Stop();
}
