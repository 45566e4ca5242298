namespace Thornvale.Shop;

/// <summary>Shows that one thing becomes another: arrows light up one after the other, and what comes out glows.</summary>
public sealed class AnimatedConversionComponent : Component
{
    const float Dim = .4f, Bright = 1, Glow = .8f, Lighten = .3f, Darken = .2f;

    [SceneField] List<Image> _arrows = null!;
    [SceneField] Image _outputGlow = null!;
    [SceneField] ParticleEmitter _burst = null!;
    Tween? _running;

    public void PlayIdleSequence() => Play(Round().Loops(-1));

    /// <summary>Hurries because something was made, and then calms down.</summary>
    public void PlayMixSequence() => Play(Round().Loops(3).Speed(4).OnComplete(() =>
    {
        _burst.Play();
        Play(new Sequence().Interval(1).OnComplete(PlayIdleSequence));
    }));

    void Play(Tween sequence)
    {
        _running?.Kill();
        _running = sequence.For(this);
    }

    Sequence Round()
    {
        _outputGlow.Alpha = Dim;
        foreach (var arrow in _arrows) arrow.Alpha = Dim;
        var whole = Lighten * 2.5f;
        var round = new Sequence().Insert(0, _outputGlow.FadeTo(Glow, whole)).Insert(whole, _outputGlow.FadeTo(Dim, whole));
        foreach (var (index, arrow) in _arrows.Index())
            round.Insert(index * Lighten, arrow.FadeTo(Bright, Lighten)).Insert((index + 1) * Lighten, arrow.FadeTo(Dim, Darken));
        return round;
    }
}
