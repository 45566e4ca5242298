namespace Thornvale.Client.App;

/// <summary>Draws the eye to the button in it: it pops in, and swells every few seconds.</summary>
public sealed class HotButton : Component
{
    [SceneField] RectTransform _button = null!;
    [SceneField] ParticleEmitter _glowParticles = null!, _fireParticles = null!;
    [SceneField] float _animationTime = .5f, _intervalTime = 4, _bumpScale = 1.2f;
    Sequence? _sequence;

    protected override void OnEnable()
    {
        _fireParticles.Play();
        _glowParticles.Play();
        _button.ScaleTo(1, 2 * _animationTime).From(new(.01f)).Ease(Eases.OutBack);
        _sequence = new Sequence()
            .Interval(_intervalTime)
            .Append(_glowParticles.Play)
            .Append(_button.ScaleTo(_bumpScale, _animationTime).Ease(Eases.InOutQuad).Loops(2, LoopKind.Yoyo))
            .Loops(-1);
    }

    protected override void OnDisable()
    {
        _sequence?.Kill();
        _button.KillTweens();
    }
}
