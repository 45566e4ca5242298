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
        float SlopeAt(int i)
        {
            var (before, after) = (points[Math.Max(0, i - 1)], points[Math.Min(points.Length - 1, i + 1)]);
            return after.Time > before.Time ? (after.Value - before.Value) / (after.Time - before.Time) : 0;
        }
        return new([.. points.Select((p, i) => new CurveKey(p.Time, p.Value, SlopeAt(i), SlopeAt(i)))]);
    }

    public static AnimationCurve Linear { get; } = Through((0, 0), (1, 1));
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
        static float Number(string word) => float.Parse(word, CultureInfo.InvariantCulture);
        static float[] Numbers(string key) => [.. key.Split(' ', StringSplitOptions.RemoveEmptyEntries).Select(Number)];
        var keys = text.Split(',').Select(Numbers).ToList();
        if (keys.All(k => k.Length == 2)) return Through([.. keys.Select(k => (k[0], k[1]))]);
        if (keys.All(k => k.Length == 4)) return new([.. keys.Select(k => new CurveKey(k[0], k[1], k[2], k[3]))]);
        throw new FormatException("a curve is a list of keys with a comma between them: time value, or time value slopeIn slopeOut");
    }
}
