namespace Thornvale.Battles.Outcome;

/// <summary>The emblem lands, the title appears and gleams, and the stars come one after the other.</summary>
public sealed class VictoryTween2 : BaseTween
{
    const float GleamReach = 500;
    [SceneField] Image _emblem = null!, _rays = null!;
    [SceneField] Text _title = null!;
    /// <summary>A strip that wanders over the title. In it stands the same title, but white.</summary>
    [SceneField] RectTransform _gleam = null!, _gleamingTitle = null!;
    [SceneField] SceneObject _starsBackground = null!;
    [SceneField] List<Image> _stars = null!;
    [SceneField] List<ParticleEmitter> _sparks = null!;
    [SceneField] ParticleEmitter _confetti = null!;
    [Inject] SoundsManager _soundsManager = null!;
    ISoundEffect? _fanfare;

    protected override Sequence Play(int stars)
    {
        _fanfare = _soundsManager.PlayGameplaySound(GameplaySound.VictoryPopup);
        _rays.Rect.RotateTo(360, 40).Ease(Eases.Linear).Loops(-1);
        _starsBackground.SetActive(stars > 0);
        var sequence = new Sequence()
            .Append(_emblem.Rect.ScaleTo(1, .45f).From(new(2.4f)).Ease(Eases.OutBack))
            .Join(_emblem.FadeTo(1, .25f).From(0))
            .Append(_confetti.Play)
            .Append(_title.FadeTo(1, .2f).From(0))
            .Join(_title.Rect.ScaleTo(1, .3f).From(new(.7f)).Ease(Eases.OutBack));
        Gleam(-GleamReach);
        var gleams = sequence.Duration;
        for (var i = 0; i < _stars.Count; i++)
        {
            var (star, number) = (_stars[i], i);
            star.Rect.Scale = default;
            if (i >= stars) continue;
            sequence.Append(() => PlayStar(number)).Append(star.Rect.ScaleTo(1, .35f).Ease(Eases.OutBack));
        }
        return sequence.Interval(.3f).Insert(gleams, Tween.Value(-GleamReach, GleamReach, 1.5f, Gleam).Ease(Eases.Linear));
    }

    void Gleam(float x)
    {
        _gleam.AnchoredPosition = _gleam.AnchoredPosition with { X = x };
        _gleamingTitle.Position = _title.Rect.Position;
    }

    void PlayStar(int number)
    {
        if (Hurried) return;
        _soundsManager.PlayStarSound(number);
        _sparks[number].Play();
    }

    protected override void Closed() => _fanfare?.Fade(0, .2f);
}
