using System.Numerics;
using SkiaSharp;

namespace Thornvale.Stage;

/// <summary>Changes one value of one target. The starting value is read when the tween begins to move.</summary>
public sealed class ValueTween<T> : Tween
{
    readonly Func<object, T> _get;
    readonly Action<object, T> _set;
    readonly Func<T, T, float, T> _mix;
    readonly object _target;
    T _from, _to;
    bool _fromGiven, _relative;

    /// <param name="mix">Gives the value between two; t may leave 0 to 1 (elastic eases).</param>
    internal ValueTween(object target, Func<object, T> get, Action<object, T> set, T to, float seconds, Func<T, T, float, T>? mix = null)
    {
        (_target, _get, _set, _to, _from, _mix, Duration) = (target, get, set, to, to, mix ?? Mixing.Of<T>(), seconds);
        Target = target;
    }

    /// <summary>Sets the starting value, at once.</summary>
    public ValueTween<T> From(T value)
    {
        (_from, _fromGiven) = (value, true);
        _set(_target, value);
        return this;
    }

    /// <summary>The given end is a distance from the start.</summary>
    public ValueTween<T> Relative()
    {
        _relative = true;
        return this;
    }

    private protected override void Begin()
    {
        if (!_fromGiven) _from = _get(_target);
        if (_relative) _to = Mixing.Add(_from, _to);
    }

    private protected override void Show(double time, int round, bool quiet)
    {
        float t = Duration > 0 ? (float)(time / Duration) : 1;
        if (Loop == LoopKind.Yoyo && (round & 1) == 1) t = 1 - t;
        t = t <= 0 ? Easing(0) : t >= 1 ? Easing(1) : Easing(t);
        int ahead = Shift * (Loop == LoopKind.Incremental ? Math.Max(1, Rounds) : 1) + (Loop == LoopKind.Incremental ? round : 0);
        _set(_target, _mix(_from, _to, t + ahead));
    }
}

/// <summary>How the values that tweens change are mixed and added.</summary>
static class Mixing
{
    public static Func<T, T, float, T> Of<T>() => (Func<T, T, float, T>)(object)(
        typeof(T) == typeof(float) ? Floats : typeof(T) == typeof(Vector2) ? Vectors : typeof(T) == typeof(SKColor) ? Colors
        : throw new NotSupportedException($"a tween cannot change a {typeof(T).Name}"));

    public static T Add<T>(T a, T b) => (a, b) switch
    {
        (float x, float y) => (T)(object)(x + y),
        (Vector2 x, Vector2 y) => (T)(object)(x + y),
        _ => b,
    };

    public static SKColor Mix(SKColor a, SKColor b, float t) => new(Channel(a.Red, b.Red, t), Channel(a.Green, b.Green, t), Channel(a.Blue, b.Blue, t), Channel(a.Alpha, b.Alpha, t));

    static readonly Delegate Floats = new Func<float, float, float, float>(static (a, b, t) => a + (b - a) * t);
    static readonly Delegate Vectors = new Func<Vector2, Vector2, float, Vector2>(static (a, b, t) => a + (b - a) * t);
    static readonly Delegate Colors = new Func<SKColor, SKColor, float, SKColor>(Mix);
    static byte Channel(byte a, byte b, float t) => (byte)Math.Clamp(a + (b - a) * t + .5f, 0, 255);
}
