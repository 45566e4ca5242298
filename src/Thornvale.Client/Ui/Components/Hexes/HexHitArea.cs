using System.Numerics;
using SkiaSharp;

namespace Thornvale.Client.Ui.Components;

/// <summary>The part of a tile that takes clicks: its hexagon, so that the corners of its rectangle are left to the neighbours.</summary>
public sealed class HexHitArea : Graphic
{
    public HexHitArea() => Alpha = 0;

    protected override Box? Extent => Rect.Local;
    protected override SKRectI Prepare(in Matrix3x2 toPixels, SKColor tint) => default;
    protected override void Draw(SKCanvas c, SKPaint paint, in DrawItem item) { }

    protected override bool Hits(Vector2 local)
    {
        var box = Rect.Local;
        var away = Vector2.Abs(local - box.Center) / box.Size;
        return away.X <= .5f && away.Y <= .5f - away.X / 2;
    }
}
