namespace Thornvale.Stage;

/// <summary>
/// Tweens and callbacks on one time line. A sequence is a tween itself: it has the same settings and can stand in another one.
/// An endless tween in it takes up one round and goes on until the sequence ends.
/// </summary>
public sealed class Sequence : Tween
{
    readonly record struct Step(float At, Tween? Tween, Action? Callback);
    readonly List<Step> _steps = [];
    float _last;
    double _place = -1;
    int _round;

    public Sequence() => Easing = Eases.Linear;

    /// <summary>After everything so far.</summary>
    public Sequence Append(Tween tween) => Insert(Duration, tween);
    public Sequence Append(Action callback) => Insert(Duration, callback);
    /// <summary>Together with the last placed step.</summary>
    public Sequence Join(Tween tween) => Insert(_last, tween);
    /// <summary>At a time in seconds from the start.</summary>
    public Sequence Insert(float at, Tween tween)
    {
        tween.Owner = tween != this && tween.Owner == null ? this : throw new InvalidOperationException("a tween stands in one sequence only");
        return Place(new(at, tween, null), at + tween.Share);
    }
    public Sequence Insert(float at, Action callback) => Place(new(at, null, callback), at);
    /// <summary>A pause after everything so far.</summary>
    public Sequence Interval(float seconds)
    {
        _last = Duration;
        Duration += seconds;
        return this;
    }

    Sequence Place(Step step, float end)
    {
        if (Owner != null) throw new InvalidOperationException("a sequence that stands in another one cannot grow");
        int i = _steps.Count;
        while (i > 0 && _steps[i - 1].At > step.At) i--;
        _steps.Insert(i, step);
        _last = step.At;
        Duration = Math.Max(Duration, end);
        return this;
    }

    private protected override void Begin() { }

    private protected override void Show(double time, int round, bool quiet)
    {
        if (round < _round || quiet && round == 0 && time <= 0) GoBack(0);
        while (_round < round)
        {
            Walk(IsBackward ? 0 : Duration, quiet);
            if (Loop == LoopKind.Yoyo) _round++;
            else GoBack(_round + 1);
        }
        if (quiet && round == 0 && time <= 0) return;
        double place = Duration > 0 ? Math.Clamp(Easing((float)(time / Duration)), 0, 1) * Duration : 0;
        Walk(IsBackward ? Duration - place : place, quiet);
    }

    bool IsBackward => Loop == LoopKind.Yoyo && (_round & 1) == 1;

    /// <summary>To the beginning of a round, from where its callbacks run again.</summary>
    void GoBack(int round)
    {
        Walk(0, quiet: true);
        _place = -1;
        _round = round;
        foreach (var step in _steps) if (step.Tween != null) step.Tween.Shift = Shift + (Loop == LoopKind.Incremental ? round : 0);
    }

    void Walk(double to, bool quiet)
    {
        double from = _place;
        _place = to;
        if (to >= from)
            for (int i = 0; i < _steps.Count; i++)
            {
                var (at, tween, callback) = _steps[i];
                if (at > to) break;
                if (tween == null) { if (at > from && !quiet) callback!(); }
                else if (tween.Running && from < at + tween.Length) tween.MoveTo(Math.Min(to - at, tween.Length), quiet);
            }
        else
            for (int i = _steps.Count - 1; i >= 0; i--)
            {
                var (at, tween, callback) = _steps[i];
                if (at >= from) continue;
                if (tween == null) { if (at >= to && !quiet) callback!(); }
                else if (!tween.Running) continue;
                else if (to <= at) tween.Rewind();
                else if (to < at + tween.Length) tween.MoveTo(to - at, quiet);
            }
    }

    internal override void End()
    {
        base.End();
        foreach (var step in _steps) step.Tween?.End();
    }

    internal override void Revive()
    {
        base.Revive();
        foreach (var step in _steps) step.Tween?.Revive();
    }

    internal override void KillOf(object which, bool complete)
    {
        base.KillOf(which, complete);
        for (int i = 0; i < _steps.Count && Running; i++) _steps[i].Tween?.KillOf(which, complete);
    }
}
