/*
 * Turns the engine's matrices and boxes into Skia's types and compares pixel rectangles.
 */
using System.Numerics;
using SkiaSharp;

namespace Thornvale.Stage;

public static class SkiaExtensions
{
    /// <summary>
    /// Matrix3x2 keeps its translation in M31 and M32, while SKMatrix takes it third in each row,
    /// hence the transposed order.
    /// </summary>
    public static SKMatrix ToSkia(this in Matrix3x2 m) => new(m.M11, m.M21, m.M31, m.M12, m.M22, m.M32, 0, 0, 1);
    /// <summary>Skia's y points down: for a canvas that was turned over.</summary>
    public static SKRect ToSkia(this Box b) => new(b.X, -b.Y - b.H, b.X + b.W, -b.Y);
    /// <summary>
    /// Rectangles that merely share an edge do not touch.
    /// </summary>
    public static bool Touches(this in SKRectI a, in SKRectI b) => a.Left < b.Right && b.Left < a.Right && a.Top < b.Bottom && b.Top < a.Bottom;
    public static bool Holds(this in SKRectI outer, in SKRectI inner) =>
        outer.Left <= inner.Left && outer.Top <= inner.Top && outer.Right >= inner.Right && outer.Bottom >= inner.Bottom;
}
