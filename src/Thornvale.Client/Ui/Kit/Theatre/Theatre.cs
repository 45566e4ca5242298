using System.Numerics;

namespace Thornvale.Client.Ui.Kit;

/// <summary>The curtains of the toy theatre, which part before the name of the game comes down on its cords.</summary>
public sealed class Theatre : Component
{
    /// <summary>How many times as wide a curtain is while it is drawn: both meet in the middle.</summary>
    const float Drawn = 3;
    [SceneField] Image _leftCurtain = null!, _rightCurtain = null!;
    [SceneField] RectTransform _name = null!;

    public Tween Open() => new Sequence()
        .Append(Part(_leftCurtain.Rect))
        .Join(Part(_rightCurtain.Rect))
        .Insert(.2f, _name.MoveYTo(_name.AnchoredPosition.Y, .7f).From(_name.AnchoredPosition.Y + 420).Ease(Eases.OutBounce));

    static Tween Part(RectTransform curtain) => curtain.ScaleTo(1, .6f).From(new Vector2(Drawn, 1)).Ease(Eases.OutCubic);
}
