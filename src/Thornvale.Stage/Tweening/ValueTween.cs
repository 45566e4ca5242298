namespace Thornvale.Stage;

/// <summary>Changes one value of one target. The starting value is read when the tween begins to move.</summary>
public sealed class ValueTween<TTarget, TValue> : Tween where TTarget : class
{
    readonly TTarget _target;
    readonly Func<TTarget, TValue> _get;
    readonly Action<TTarget, TValue> _set;
    readonly Func<TValue, TValue, float, TValue> _mix;
    TValue _from, _to;
    bool _fromGiven;

    /// <param name="mix">Gives the value between two; t may leave 0 to 1 (elastic eases).</param>
    public ValueTween(TTarget target, Func<TTarget, TValue> get, Action<TTarget, TValue> set, TValue to, float seconds,
        Func<TValue, TValue, float, TValue>? mix = null)
    {
        (_target, _get, _set, _from, _to, _mix) = (target, get, set, to, to, mix ?? Mixing.Of<TValue>());
        (Target, Duration) = (target, seconds);
    }

    /// <summary>Sets the starting value, at once.</summary>
    public ValueTween<TTarget, TValue> From(TValue value)
    {
        (_from, _fromGiven) = (value, true);
        _set(_target, value);
        return this;
    }

    private protected override void Begin()
    {
        if (!_fromGiven) _from = _get(_target);
    }

    private protected override void Show(double time, int round, bool quiet)
    {
        float t = Duration > 0 ? (float)(time / Duration) : 1;
        if (Loop == LoopKind.Yoyo && (round & 1) == 1) t = 1 - t;
        int ahead = Shift;
        if (Loop == LoopKind.Incremental) ahead = ahead * Math.Max(1, Rounds) + round;
        _set(_target, _mix(_from, _to, Easing(Math.Clamp(t, 0, 1)) + ahead));
    }
}
