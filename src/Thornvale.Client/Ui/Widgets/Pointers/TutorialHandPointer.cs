using System.Numerics;

namespace Thornvale.Client.Ui.Widgets;

/// <summary>A hand that taps one thing.</summary>
public sealed class TutorialHandPointer : Component, IUpdate
{
    [SceneField] TutorialHand _hand = null!;
    /// <summary>How far it draws back.</summary>
    [SceneField] float _handOffset = 130;
    [SceneField] float _handMovementDuration = .8f;
    Func<Vector2> _anchor = () => default;

    /// <param name="anchor">Tells the place anew in each frame: the window may change its size.</param>
    public void Setup(Func<Vector2> anchor, float rotation = TutorialHandPointerHelper.BOTTOM_RIGHT_TO_CENTER)
    {
        _anchor = anchor;
        _hand.Rotation = rotation;
        Update(0);
    }

    public void Update(float dt) => Rect.AnchoredPosition = _anchor();

    public void SetVisible(bool visible) => Object.SetActive(visible);

    protected override void OnEnable() => _hand.Play(_hand.Hand.MoveTo(new(_handOffset, 0), _handMovementDuration));
    protected override void OnDisable() => _hand.Stop();
}
