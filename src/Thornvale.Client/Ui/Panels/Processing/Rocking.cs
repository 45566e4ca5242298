using System.Numerics;

namespace Thornvale.Client.Ui.Panels;

/// <summary>Hops from one foot to the other, like somebody who waits.</summary>
public sealed class Rocking : Component
{
    const float Lean = 9, Hop = 16, Time = .42f;
    Vector2 _ground;
    Sequence? _rocking;

    protected override void OnEnable()
    {
        _ground = Rect.AnchoredPosition;
        _rocking = new Sequence()
            .Append(Rect.RotateTo(Lean, Time).From(-Lean).Ease(Eases.InOutSine)).Join(Rect.JumpTo(_ground, Hop, 1, Time))
            .Append(Rect.RotateTo(-Lean, Time).From(Lean).Ease(Eases.InOutSine)).Join(Rect.JumpTo(_ground, Hop, 1, Time));
        _rocking.Loops(-1).Unscaled();
    }

    /// <summary>In the middle of a hop as well.</summary>
    protected override void OnDisable()
    {
        _rocking?.Kill();
        Rect.AnchoredPosition = _ground;
    }
}
