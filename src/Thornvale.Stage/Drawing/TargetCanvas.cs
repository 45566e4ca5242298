using SkiaSharp;

namespace Thornvale.Stage;

/// <summary>A canvas over all pixels of the window, and a paint, for one of the threads that draw a frame together.</summary>
sealed class TargetCanvas(SKPixmap target) : IDisposable
{
    readonly SKSurface _surface = SKSurface.Create(target.Info, target.GetPixels(), target.RowBytes);

    public SKCanvas Canvas => _surface.Canvas;
    public SKPaint Paint { get; } = new() { IsAntialias = true };

    public void Dispose()
    {
        _surface.Dispose();
        Paint.Dispose();
    }
}
