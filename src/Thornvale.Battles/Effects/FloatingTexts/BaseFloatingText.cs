namespace Thornvale.Battles.Effects.FloatingTexts;

/// <summary>A text that rises from a creature, pops in, settles and fades.</summary>
public abstract class BaseFloatingText : Component
{
    /// <summary>How far it goes up while it is there.</summary>
    public const float Rise = 25;
    const float FadingFrom = .4f, FadeStart = .8f;
    double _started;
    Tween? _sequence;

    /// <summary>Seconds that the first text of a burst waits.</summary>
    public float InitialDelay { get; set; }
    /// <summary>Seconds that the next text waits after this one.</summary>
    public float Interval { get; set; } = .2f;
    /// <summary>It stands above the text before it.</summary>
    public bool IsStacking { get; set; }
    public float Duration { get; set; } = 2;

    /// <summary>How large it is where it stands.</summary>
    public float Scale { get; set; } = 1;
    public float Height => Rect.Size.Y * Scale;

    /// <summary>The place in its stack; 0 is the first.</summary>
    public int Id { get; set; }
    public bool IsDuringFadeOut => _sequence is { Running: true } && Game.Loop.Time - _started > FadingFrom * Duration;

    public Tween Animate()
    {
        _started = Game.Loop.Time;
        return _sequence = AnimateShow();
    }

    /// <summary>Fades at once, for a newer one stands in its place.</summary>
    public void MakeRoom()
    {
        var fadeStarted = Game.Loop.Time - FadeStart * Duration;
        if (_started <= fadeStarted) return;
        _started = fadeStarted;
        _sequence?.JumpTo(FadeStart * Duration);
    }

    public void Cleanup()
    {
        _sequence?.Kill();
        _sequence = null;
    }

    protected abstract Sequence AnimateShow();

    protected Sequence RiseAndPop(float popScale, float restScale) => new Sequence()
        .Insert(0, Tween.Value(0, Rise, Duration, RiseBy()).For(this).Ease(Eases.Linear))
        .Insert(0, Rect.ScaleTo(popScale * Scale, .2f * Duration))
        .Insert(.2f * Duration, Rect.ScaleTo(restScale * Scale, .2f * Duration));

    protected Sequence FadeAtEnd(Sequence sequence, CanvasGroup group) => sequence.Insert(FadeStart * Duration, group.FadeTo(0, (1 - FadeStart) * Duration));

    Action<float> RiseBy()
    {
        var start = Rect.AnchoredPosition;
        return height => Rect.AnchoredPosition = start + new System.Numerics.Vector2(0, height);
    }
}
