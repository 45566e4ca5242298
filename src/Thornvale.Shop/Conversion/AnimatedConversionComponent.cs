namespace Thornvale.Shop;

/// <summary>Shows that one thing becomes another: arrows light up one after the other, and what comes out glows.</summary>
public sealed class AnimatedConversionComponent : Component
{
    const float Dim = .4f, Bright = 1, Glow = .8f, Lighten = .3f, Darken = .2f;

    [SceneField] List<Image> _arrows = null!;
    [SceneField] Image _outputGlow = null!;
    Sequence? _idle;

    public void PlayIdleSequence()
    {
        _idle?.Kill();
        _outputGlow.Alpha = Dim;
        foreach (var arrow in _arrows) arrow.Alpha = Dim;
        var whole = Lighten * 2.5f;
        _idle = new Sequence().Insert(0, _outputGlow.FadeTo(Glow, whole)).Insert(whole, _outputGlow.FadeTo(Dim, whole));
        foreach (var (index, arrow) in _arrows.Index()) _idle.Insert(index * Lighten, arrow.FadeTo(Bright, Lighten)).Insert((index + 1) * Lighten, arrow.FadeTo(Dim, Darken));
        _idle.Loops(-1).For(this);
    }
}
