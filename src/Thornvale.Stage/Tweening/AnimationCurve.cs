using System.Globalization;

namespace Thornvale.Stage;

/// <summary>A point of a curve; the slopes say how steeply the curve comes in and goes out.</summary>
public readonly record struct CurveKey(float Time, float Value, float InSlope, float OutSlope);

/// <summary>A curve through keys, smooth unless slopes say otherwise. Before the first and after the last key it is flat.</summary>
public sealed class AnimationCurve
{
    readonly CurveKey[] _keys;

    public AnimationCurve(params CurveKey[] keys)
    {
        if (keys.Length == 0) throw new ArgumentException("a curve needs a key");
        _keys = [.. keys.OrderBy(k => k.Time)];
    }

    /// <summary>Through the points; each slope follows its neighbours.</summary>
    public static AnimationCurve Through(params (float Time, float Value)[] points)
    {
        float Slope(int a, int b) => a < 0 || b >= points.Length || points[a].Time == points[b].Time ? 0 : (points[b].Value - points[a].Value) / (points[b].Time - points[a].Time);
        float At(int i) => i == 0 || i == points.Length - 1 ? Slope(Math.Max(0, i - 1), Math.Min(points.Length - 1, i + 1)) : Slope(i - 1, i + 1);
        return new([.. points.Select((p, i) => new CurveKey(p.Time, p.Value, At(i), At(i)))]);
    }

    public static AnimationCurve Linear { get; } = Through((0, 0), (1, 1));
    public IReadOnlyList<CurveKey> Keys => _keys;
    /// <summary>The time of the last key.</summary>
    public float Length => _keys[^1].Time;

    public float Evaluate(float time)
    {
        if (time <= _keys[0].Time) return _keys[0].Value;
        if (time >= _keys[^1].Time) return _keys[^1].Value;
        int i = 1;
        while (_keys[i].Time < time) i++;
        ref readonly var a = ref _keys[i - 1];
        ref readonly var b = ref _keys[i];
        float length = b.Time - a.Time, t = (time - a.Time) / length, t2 = t * t, t3 = t2 * t;
        return (2 * t3 - 3 * t2 + 1) * a.Value + (t3 - 2 * t2 + t) * length * a.OutSlope + (3 * t2 - 2 * t3) * b.Value + (t3 - t2) * length * b.InSlope;
    }

    /// <summary>From a layout file: "0 0, 0.6 1.2, 1 1" (time value, smooth) or "0 0 0 2, 1 1 0 0" (with slopes in and out).</summary>
    public static AnimationCurve Parse(string text)
    {
        var points = text.Split(',').Select(p => p.Split(' ', StringSplitOptions.RemoveEmptyEntries).Select(n => float.Parse(n, CultureInfo.InvariantCulture)).ToArray()).ToArray();
        if (points.All(p => p.Length == 2)) return Through([.. points.Select(p => (p[0], p[1]))]);
        if (points.All(p => p.Length == 4)) return new([.. points.Select(p => new CurveKey(p[0], p[1], p[2], p[3]))]);
        throw new FormatException("a curve is a list of keys with a comma between them: time value, or time value slopeIn slopeOut");
    }
}
