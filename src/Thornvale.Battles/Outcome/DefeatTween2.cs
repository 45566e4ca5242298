namespace Thornvale.Battles.Outcome;

/// <summary>The broken shield sinks down, and the title appears.</summary>
public sealed class DefeatTween2 : BaseTween
{
    [SceneField] Image _emblem = null!;
    [SceneField] Text _title = null!;
    [Inject] SoundsManager _soundsManager = null!;

    protected override Sequence Play(int stars)
    {
        _soundsManager.PlayGameplaySound(GameplaySound.DefeatPopup);
        var place = _emblem.Rect.AnchoredPosition;
        return new Sequence()
            .Append(_emblem.Rect.MoveTo(place, .6f).From(place + new System.Numerics.Vector2(0, 160)).Ease(Eases.OutBounce))
            .Join(_emblem.FadeTo(1, .3f).From(0))
            .Append(_title.FadeTo(1, .2f).From(0))
            .Interval(.4f);
    }
}
