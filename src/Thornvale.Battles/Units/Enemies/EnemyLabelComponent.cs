namespace Thornvale.Battles.Units.Enemies;

/// <summary>The enemy's level, and the light around whoever acts.</summary>
public sealed class EnemyLabelComponent : Component
{
    const float FadeHighlightDuration = .3f;
    [SceneField] LevelBadge _levelBadge = null!;
    [SceneField] Image _highlight = null!, _highlightFrame = null!, _animatedGlowFirst = null!, _animatedGlowSecond = null!;
    [Inject] IAssets _assets = null!;

    public void Setup(int creatureLevel, TileColor creatureColor, bool hideLevelBadge)
    {
        (_levelBadge.Level, _levelBadge.TileColor) = (creatureLevel, creatureColor);
        _levelBadge.Object.SetActive(!hideLevelBadge);
        _animatedGlowFirst.Sprite = _animatedGlowSecond.Sprite = _assets.Get<Sprite>(AssetPaths.Glow(creatureColor));
        foreach (var image in new[] { _highlight, _highlightFrame, _animatedGlowFirst, _animatedGlowSecond }) image.Alpha = 0;
    }

    public Sequence OnSelectAttacker() => Fade(1).Join(AnimateGlow());
    public Sequence OnDeselectAttacker() => Fade(0);

    Sequence Fade(float alpha) =>
        new Sequence().Append(_highlight.FadeTo(alpha, FadeHighlightDuration)).Join(_highlightFrame.FadeTo(alpha, FadeHighlightDuration));

    /// <summary>Two lights that swell behind the enemy, one after the other.</summary>
    public Sequence AnimateGlow()
    {
        var (first, second) = (_animatedGlowFirst, _animatedGlowSecond);
        foreach (var glow in new[] { first, second }) (glow.Rect.Scale, glow.Alpha) = (new(.8f), 0);
        return new Sequence().Id("EnemyLabelComponent - AnimateGlow")
            .Insert(0, first.FadeTo(.5f, .2f).Ease(Eases.Linear)).Insert(.2f, first.Rect.ScaleTo(2, .6f).Ease(Eases.Linear))
            .Insert(.5f, first.FadeTo(0, .3f).Ease(Eases.Linear))
            .Insert(.3f, second.FadeTo(.5f, .2f).Ease(Eases.Linear)).Insert(.5f, second.FadeTo(.1f, .6f).Ease(Eases.Linear))
            .Insert(.5f, second.Rect.ScaleTo(2, .6f).Ease(Eases.Linear))
            .Insert(1.1f, second.FadeTo(.5f, .6f).Ease(Eases.Linear)).Insert(1.1f, second.Rect.ScaleTo(.8f, .6f).Ease(Eases.Linear))
            .Insert(1.7f, second.FadeTo(0, .2f).Ease(Eases.Linear));
    }
}
