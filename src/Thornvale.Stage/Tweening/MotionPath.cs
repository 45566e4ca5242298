using System.Numerics;

namespace Thornvale.Stage;

/// <summary>A way through points, travelled at an even speed.</summary>
public sealed class MotionPath
{
    readonly Vector2[] _samples;
    readonly float[] _lengths;

    MotionPath(IEnumerable<Vector2> samples)
    {
        _samples = [.. samples];
        if (_samples.Length < 2) throw new ArgumentException("a path needs two points");
        _lengths = new float[_samples.Length];
        for (int i = 1; i < _samples.Length; i++) _lengths[i] = _lengths[i - 1] + Vector2.Distance(_samples[i - 1], _samples[i]);
    }

    public float Length => _lengths[^1];
    public IReadOnlyList<Vector2> Samples => _samples;

    public static MotionPath Straight(params Vector2[] points) => new(points);

    /// <summary>A smooth way through every point; a higher resolution follows the bends more closely.</summary>
    public static MotionPath Smooth(Vector2[] points, int resolution = 10)
    {
        // Beyond its ends the way goes on as it came.
        Vector2 At(int i) => i < 0 ? 2 * points[0] - points[1] : i >= points.Length ? 2 * points[^1] - points[^2] : points[i];
        Vector2 After(int i, float t)
        {
            var (a, b, c, d) = (At(i - 1), At(i), At(i + 1), At(i + 2));
            return .5f * (2 * b + (c - a) * t + (2 * a - 5 * b + 4 * c - d) * t * t + (3 * b - a - 3 * c + d) * t * t * t);
        }
        int count = (points.Length - 1) * resolution;
        return new(Enumerable.Range(0, count).Select(k => After(k / resolution, k % resolution / (float)resolution)).Append(points[^1]));
    }

    /// <summary>From a to b, drawn towards the two handles on its way.</summary>
    public static MotionPath Bezier(Vector2 a, Vector2 handleA, Vector2 handleB, Vector2 b, int resolution = 24) =>
        new(Enumerable.Range(0, resolution + 1).Select(k =>
        {
            float t = k / (float)resolution, u = 1 - t;
            return u * u * u * a + 3 * u * u * t * handleA + 3 * u * t * t * handleB + t * t * t * b;
        }));

    /// <summary>The place after that part (0 to 1) of the way.</summary>
    public Vector2 At(float part)
    {
        int i = Find(part, out float t);
        return Vector2.Lerp(_samples[i], _samples[i + 1], t);
    }

    /// <summary>The direction there, in degrees against the clock from the right.</summary>
    public float Angle(float part)
    {
        int i = Find(part, out _);
        var d = _samples[i + 1] - _samples[i];
        return MathF.Atan2(d.Y, d.X) * 180 / MathF.PI;
    }

    int Find(float part, out float t)
    {
        float at = Math.Clamp(part, 0, 1) * Length;
        int i = Array.BinarySearch(_lengths, at);
        i = Math.Clamp(i < 0 ? ~i - 1 : i, 0, _samples.Length - 2);
        float length = _lengths[i + 1] - _lengths[i];
        t = length > 0 ? (at - _lengths[i]) / length : 0;
        return i;
    }
}
