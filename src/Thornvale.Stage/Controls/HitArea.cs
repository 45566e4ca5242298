using System.Numerics;
using SkiaSharp;

namespace Thornvale.Stage;

/// <summary>Draws nothing and is found by the pointer. It is never smaller than a fingertip, even when its rectangle is.</summary>
public sealed class HitArea : Graphic
{
    public HitArea() => Alpha = 0;

    /// <summary>The least width and height, in units.</summary>
    public const float Least = 88;

    Box Area
    {
        get
        {
            var box = Rect.Local;
            float w = MathF.Max(box.W, Least), h = MathF.Max(box.H, Least);
            return new(box.Center.X - w / 2, box.Center.Y - h / 2, w, h);
        }
    }

    protected internal override Box? Extent => Area;
    protected internal override SKRectI Prepare(in Matrix3x2 toPixels, SKColor tint) => default;
    protected internal override void Draw(SKCanvas c, SKPaint paint, in DrawItem item) { }
    protected internal override bool Hits(Vector2 local) => Area.Contains(local);
}
