using SkiaSharp;

namespace Thornvale.Stage;

/// <summary>A horizontal part of the window's pixels, with a canvas and a paint for the thread that draws it.</summary>
sealed class TargetStrip(SKRectI area, SKSurface surface) : IDisposable
{
    public SKRectI Area => area;
    public SKCanvas Canvas { get; } = surface.Canvas;
    public SKPaint Paint { get; } = new() { IsAntialias = true };

    /// <summary>Cuts the target into so many strips; the canvases take places of the whole target.</summary>
    public static TargetStrip[] Cut(SKPixmap target, int count)
    {
        int height = (target.Height + count - 1) / count;
        var strips = new List<TargetStrip>();
        for (int top = 0; top < target.Height; top += height)
        {
            var area = new SKRectI(0, top, target.Width, Math.Min(top + height, target.Height));
            var surface = SKSurface.Create(target.Info.WithSize(area.Width, area.Height), target.GetPixels() + top * target.RowBytes, target.RowBytes);
            surface.Canvas.Translate(0, -top);
            strips.Add(new(area, surface));
        }
        return strips.ToArray();
    }

    public void Dispose()
    {
        surface.Dispose();
        Paint.Dispose();
    }
}
