namespace Thornvale.Client.Ui.Panels;

/// <summary>Hops from one foot to the other, like somebody who waits.</summary>
public sealed class Rocking : Component
{
    const float Lean = 9, Hop = 16, Time = .42f;
    Sequence? _rocking;

    protected override void OnEnable()
    {
        var ground = Rect.AnchoredPosition;
        _rocking = new Sequence()
            .Append(Rect.RotateTo(Lean, Time).From(-Lean).Ease(Eases.InOutSine)).Join(Rect.JumpTo(ground, Hop, 1, Time))
            .Append(Rect.RotateTo(-Lean, Time).From(Lean).Ease(Eases.InOutSine)).Join(Rect.JumpTo(ground, Hop, 1, Time));
        _rocking.Loops(-1).Unscaled();
    }

    protected override void OnDisable() => _rocking?.Kill();
}
