/*
 * Draws a render texture's picture as a graphic: Prepare brings the texture up to date and reports
 * the covered pixels, then Draw paints the picture.
 */
using System.Numerics;
using SkiaSharp;

namespace Thornvale.Stage;

/// <summary>Shows what a RenderTexture draws, stretched over its own rectangle.</summary>
public sealed class TextureImage : Graphic
{
    int _version;

    public RenderTexture? Texture { get; set; }

    protected internal override Box? Extent => Rect.Local;

    protected internal override SKRectI Prepare(in Matrix3x2 toPixels, SKColor tint)
    {
        // Refreshing comes before reading the version, so a new picture calls Changed in this same
        // pass.
        Texture?.Refresh();
        int version = Texture?.Version ?? 0;
        if (version != _version) { _version = version; Changed(); }
        return Texture?.Picture == null ? default : Outer(toPixels, Rect.Local);
    }

    protected internal override void Draw(SKCanvas c, SKPaint paint, in DrawItem item)
    {
        if (Texture?.Picture is not { } picture) return;
        var box = Rect.Local;
        paint.Color = SKColors.White.WithAlpha(item.Opacity);
        c.Save();
        c.Concat(item.ToPixels.ToSkia());
        // Turns y over to match the negated box, which keeps the picture upright.
        c.Scale(1, -1);
        c.DrawImage(picture, box.ToSkia(), new SKSamplingOptions(SKFilterMode.Linear), paint);
        c.Restore();
    }
}
