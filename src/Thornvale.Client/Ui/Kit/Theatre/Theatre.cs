namespace Thornvale.Client.Ui.Kit;

/// <summary>The curtains of the toy theatre, which part before the name of the game comes down on its cords.</summary>
public sealed class Theatre : Component
{
    const float Aside = 330;
    [SceneField] Image _leftCurtain = null!, _rightCurtain = null!;
    [SceneField] RectTransform _name = null!;

    public Tween Open() => new Sequence()
        .Append(Part(_leftCurtain.Rect, Aside))
        .Join(Part(_rightCurtain.Rect, -Aside))
        .Insert(.2f, _name.MoveYTo(_name.AnchoredPosition.Y, .7f).From(_name.AnchoredPosition.Y + 420).Ease(Eases.OutBounce));

    static Tween Part(RectTransform curtain, float from) =>
        curtain.MoveXTo(curtain.AnchoredPosition.X, .6f).From(curtain.AnchoredPosition.X + from).Ease(Eases.OutCubic);
}
