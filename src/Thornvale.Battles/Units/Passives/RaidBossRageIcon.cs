namespace Thornvale.Battles.Units.Passives;

/// <summary>A head that counts the turns until its owner's rage, and then burns and tells how strong the rage is.</summary>
public sealed class RaidBossRageIcon : Component
{
    const float PingScale = 1.2f, PingDuration = .25f, TextFadeDuration = .3f, TextDelay = .2f, FadeDuration = .15f;
    const float HeadOffFadeDelay = .07f, HeadOffFadeDuration = .08f, OffsetFactor = 1.1f, FireFadeAlpha = .7f, FireLoopInterval = .5f;
    [SceneField] Button _button = null!;
    [SceneField] CanvasGroup _turnCounter = null!, _powerCounter = null!;
    [SceneField] Text _turnText = null!, _powerText = null!;
    [SceneField] Image _fire = null!, _headOn = null!, _headOff = null!;
    readonly List<Tween> _running = [];
    Action? _onClick;
    bool _rageActive;

    protected override void Awake() => _button.Clicked += () => _onClick?.Invoke();
    protected override void OnDisable() => Stop();

    public void Setup(string timer, Action onClick)
    {
        ResetState(timer);
        _onClick = onClick;
    }

    public void ResetState(string timer)
    {
        Stop();
        _rageActive = false;
        foreach (var image in new[] { _fire, _headOn }) (image.Alpha, image.Rect.Scale, image.Rect.Rotation) = (0, new(1), 0);
        (_headOff.Alpha, _turnCounter.Alpha, _powerCounter.Alpha) = (1, 1, 0);
        (_turnText.Value, _powerText.Value) = (timer, "");
    }

    /// <summary>Runs on real time: it is the same at every speed of the battle.</summary>
    public Task AnimateState(bool rageActive, string timer, string power, CancellationToken cancel)
    {
        var before = _rageActive;
        _rageActive = rageActive;
        switch (before, rageActive)
        {
            case (false, false):
                _turnText.Value = timer;
                return Run(Ping(_turnCounter, PingDuration)).Wait(cancel);
            case (false, true):
                return Burst(power).Wait(cancel);
            case (true, false):
                ResetState(timer);
                return Task.CompletedTask;
            default:
                _powerText.Value = power;
                return Run(Ping(_powerCounter, TextFadeDuration).Insert(0, Tilt(_fire, 1)).Insert(0, Tilt(_headOn, OffsetFactor))).Wait(cancel);
        }
    }

    Tween Burst(string power)
    {
        _powerText.Value = power;
        _turnCounter.Alpha = 0;
        _powerCounter.Rect.Scale = new(PingScale);
        return Run(new Sequence()
            .Insert(0, _fire.FadeTo(1, FadeDuration)).Insert(0, _headOn.FadeTo(1, FadeDuration))
            .Insert(0, Tilt(_fire, 1)).Insert(0, Tilt(_headOn, OffsetFactor))
            .Insert(HeadOffFadeDelay, _headOff.FadeTo(0, HeadOffFadeDuration))
            .Insert(TextDelay, _powerCounter.Rect.ScaleTo(1, TextFadeDuration)).Insert(TextDelay, _powerCounter.FadeTo(1, TextFadeDuration))
            .OnComplete(Burn));
    }

    void Burn() => Run(_fire.FadeTo(FireFadeAlpha, FireLoopInterval).Loops(-1, LoopKind.Yoyo));

    static Sequence Ping(CanvasGroup counter, float duration)
    {
        counter.Rect.Scale = new(PingScale);
        return new Sequence().Append(counter.Rect.ScaleTo(1, duration));
    }

    /// <summary>Swells and leans aside for a moment.</summary>
    static Sequence Tilt(Image image, float factor)
    {
        image.Rect.Scale = new(.95f);
        return new Sequence()
            .Insert(0, image.Rect.ScaleTo(1, .1f)).Insert(.1f, image.Rect.ScaleTo(1.1f * factor, .09f)).Insert(.19f, image.Rect.ScaleTo(1, .11f))
            .Insert(.1f, image.Rect.RotateTo(-5 * factor, .07f)).Insert(.17f, image.Rect.RotateTo(0, .13f));
    }

    Tween Run(Tween tween)
    {
        _running.RemoveAll(one => !one.Running);
        _running.Add(tween.Unscaled());
        return tween;
    }

    void Stop()
    {
        foreach (var tween in _running.ToArray()) tween.Kill();
        _running.Clear();
    }
}
