namespace Thornvale.Stage;

/// <summary>What happens at the end of a round: begin anew, go back and forth, or go on from where it stands.</summary>
public enum LoopKind { Restart, Yoyo, Incremental }

/// <summary>
/// A change that takes time. It starts by itself in the next frame, unless it is put into a <see cref="Sequence"/>.
/// Its settings are fluent and stand in <see cref="TweenSettings"/>. It ends by itself when its target is destroyed.
/// </summary>
public abstract class Tween
{
    readonly Tweens _tweens = Tweens.Current;
    double _at, _waitEnd;
    bool _begun, _completed;
    TaskCompletionSource? _waiting;

    private protected Tween() => _tweens.Add(this);

    internal object? Name, Target;
    internal Sequence? Owner;
    internal float Pause, Rate = 1;
    internal int Rounds = 1;
    internal LoopKind Loop;
    internal Ease Easing = Eases.OutQuad;
    internal bool OnRealTime, Listed;
    internal Action? Updated, Completed, Ended;
    /// <summary>How many whole lengths a value is ahead, in an incremental round of the sequence around it.</summary>
    internal int Shift;

    /// <summary>Seconds of one round, without the delay.</summary>
    public float Duration { get; private protected set; }
    public bool Running { get; private set; } = true;
    public bool Paused { get; set; }
    internal bool IsAwaited => _waiting != null;
    internal bool Endless => Rounds < 0 && Duration > 0;
    internal double Length => Endless ? double.PositiveInfinity : Pause + (double)Duration * Math.Max(1, Rounds);
    /// <summary>What it takes up in a sequence, where an endless tween counts with one round.</summary>
    internal float Share => Endless ? Pause + Duration : (float)Length;

    /// <summary>Changes any number, such as one that counts up in a text.</summary>
    public static ValueTween<Action<float>, float> Value(float from, float to, float seconds, Action<float> show) =>
        new(show, _ => from, static (show, value) => show(value), to, seconds);

    private protected abstract void Begin();
    private protected abstract void Show(double time, int round, bool quiet);

    /// <summary>
    /// Ends it, where it is or (complete) at its end: then callbacks inside a sequence are
    /// passed over, and its own completion runs. Does nothing when it is over.
    /// </summary>
    public void Kill(bool complete = false)
    {
        if (!Running) return;
        if (complete && !Endless)
        {
            MoveTo(Length, quiet: true);
            Completed?.Invoke();
        }
        End();
    }

    /// <summary>Goes to a moment without running the callbacks in between.</summary>
    public void JumpTo(float seconds) => MoveTo(Math.Clamp(seconds, 0, Length), quiet: true);

    /// <summary>
    /// Ends when the tween ends, completed or killed. Waiting for an endless tween ends with its current round.
    /// Cancelling kills the tween (complete: at its end) and ends the wait without an exception: test the token after it.
    /// </summary>
    public async Task Wait(CancellationToken cancel = default, bool complete = false)
    {
        if (cancel.IsCancellationRequested) Kill(complete);
        if (!Running) return;
        if (_waiting == null) _waitEnd = Endless ? Pause + (Math.Floor(Math.Max(0, _at - Pause) / Duration) + 1) * Duration : Length;
        _waiting ??= new();
        using (cancel.UnsafeRegister(_ => Kill(complete), null)) await _waiting.Task;
    }

    internal void Advance(float delta, float realDelta)
    {
        if (Paused) return;
        if (IsGone(Target)) { End(); return; }
        MoveTo(Math.Min(_at + (OnRealTime ? realDelta : delta) * Rate, Length), quiet: false);
        if (_at >= Length && Running) End();
    }

    /// <summary>Back to the start, as if it had not played.</summary>
    internal void Rewind()
    {
        MoveTo(0, quiet: true);
        _completed = false;
    }

    /// <summary>Shows the moment that many seconds after the start.</summary>
    internal void MoveTo(double at, bool quiet)
    {
        _at = at;
        if (at < Pause && !_begun) return;
        if (!_begun)
        {
            _begun = true;
            Begin();
        }
        double played = Math.Max(0, at - Pause);
        int last = Endless ? int.MaxValue : Math.Max(1, Rounds) - 1;
        int round = Duration > 0 ? (int)Math.Min(played / Duration, last) : last;
        Show(Math.Min(played - (double)round * Duration, Duration), round, quiet);
        if (!quiet) Updated?.Invoke();

        bool completed = at >= Length, now = completed && !_completed;
        _completed = completed;
        if (now && !quiet) Completed?.Invoke();
        if (_waiting != null && at >= _waitEnd) Release();
    }

    internal virtual void End()
    {
        if (!Running) return;
        Running = false;
        Ended?.Invoke();
        Release();
    }

    internal virtual void Revive() => Running = true;

    /// <summary>Kills what changes the target or carries the name, in sequences too.</summary>
    internal virtual void KillOf(object which, bool complete)
    {
        if (Equals(Target, which) || Equals(Name, which)) Kill(complete);
    }

    void Release()
    {
        var waiting = _waiting;
        _waiting = null;
        waiting?.TrySetResult();
    }

    static bool IsGone(object? target) => target switch
    {
        Component c => c.Object is { Destroyed: true },
        RectTransform r => r.Object.Destroyed,
        SceneObject o => o.Destroyed,
        _ => false,
    };
}
