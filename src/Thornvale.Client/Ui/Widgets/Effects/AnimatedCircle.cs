namespace Thornvale.Client.Ui.Widgets;

/// <summary>Light and rings behind somebody who is revealed. The screen puts the tweens into its own sequence, or plays them as they are.</summary>
public sealed class AnimatedCircle : Component
{
    [SceneField] Image _glow = null!, _circle = null!, _outerRing = null!, _ring = null!, _goldRing = null!;

    /// <summary>Everything is hidden again.</summary>
    public void Setup(TileColor color)
    {
        var tone = new TileColorColorSet().GetColor(color);
        foreach (var part in (Image[])[_glow, _circle, _outerRing, _ring, _goldRing])
        {
            part.Rect.KillTweens();
            part.Color = (part == _goldRing ? Palette.White : tone).WithAlpha(0);
            part.Rect.Scale = new(part == _outerRing ? 1 : 0);
        }
        _circle.Rect.Scale = new(.3f);
    }

    /// <summary>The first flash.</summary>
    public Sequence StartAnimation(float duration)
    {
        _circle.Color = _circle.Color.WithAlpha(255);
        return new Sequence()
            .Join(_circle.Rect.ScaleTo(4, duration / 2)).Insert(0, _circle.FadeTo(0, duration))
            .Insert(0, _glow.FadeTo(1, duration / 2)).Insert(0, _glow.Rect.ScaleTo(1.5f, duration / 2));
    }

    /// <summary>A ring flies out, and two stay.</summary>
    public Sequence ProperAnimation() => new Sequence()
        .Insert(0, _glow.FadeTo(1, .5f)).Insert(0, _glow.Rect.ScaleTo(1.5f, .5f))
        .Insert(.5f, _outerRing.FadeTo(1, .25f)).Insert(.5f, _outerRing.Rect.ScaleTo(1.6f, 1)).Insert(.75f, _outerRing.FadeTo(0, 1))
        .Insert(.5f, _ring.Rect.ScaleTo(1, .5f)).Insert(.5f, _ring.FadeTo(1, .5f))
        .Insert(.5f, _goldRing.Rect.ScaleTo(1.2f, 1)).Insert(.5f, _goldRing.FadeTo(1, 1))
        .Insert(1.5f, _goldRing.Rect.ScaleTo(1, .5f));
}
