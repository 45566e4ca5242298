/*
 * Picks the function that mixes two values of a type, by testing fixed delegates against the type
 * asked for. Floats and vectors overshoot when t leaves 0 to 1; colour channels stop at their
 * limits.
 */
using System.Numerics;
using SkiaSharp;

namespace Thornvale.Stage;

/// <summary>How the values that tweens change are mixed.</summary>
static class Mixing
{
    static readonly Func<float, float, float, float> Floats = static (a, b, t) => a + (b - a) * t;
    static readonly Func<Vector2, Vector2, float, Vector2> Vectors = static (a, b, t) => a + (b - a) * t;
    static readonly Func<SKColor, SKColor, float, SKColor> Colors = static (a, b, t) =>
        new(Channel(a.Red, b.Red, t), Channel(a.Green, b.Green, t), Channel(a.Blue, b.Blue, t), Channel(a.Alpha, b.Alpha, t));

    public static Func<T, T, float, T> Of<T>() =>
        Floats as Func<T, T, float, T> ?? Vectors as Func<T, T, float, T> ?? Colors as Func<T, T, float, T>
        ?? throw new NotSupportedException($"a tween cannot change a {typeof(T).Name}");

    /// <summary>
    /// The .5 makes the truncating cast round. From 0 to 255 at t = 1.1 the sum is 281, clamped to
    /// 255.
    /// </summary>
    static byte Channel(byte a, byte b, float t) => (byte)Math.Clamp(a + (b - a) * t + .5f, 0, 255);
}
