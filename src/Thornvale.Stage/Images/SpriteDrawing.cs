using SkiaSharp;

namespace Thornvale.Stage;

/// <summary>A sprite being drawn at the size and scale in which the window shows it. Threads can share its parts.</summary>
sealed class SpriteDrawing(SpriteLook look, int width, int height, float scale, uint tint)
{
    readonly SKBitmap _pixels = PixelMemory.For(new(width, height, SKColorType.Bgra8888, SKAlphaType.Premul));
    int _drawn;

    public int Width => width;
    public int Height => height;
    /// <summary>Each is worth a thread.</summary>
    public int Parts { get; } = Math.Clamp(width * height / Crew.WorthIt, 1, height);

    /// <summary>Before the parts, which would all wait for it.</summary>
    public void Decode() => _ = look.Sprite.Image;

    public void Draw(int part)
    {
        DrawRows(height * part / Parts, height * (part + 1) / Parts);
        Interlocked.Increment(ref _drawn);
    }

    /// <summary>Hands the pixels over. What nobody has drawn yet is drawn here.</summary>
    public SKImage ToImage()
    {
        if (_drawn < Parts) DrawRows(0, height);
        _pixels.SetImmutable(); // the image takes them over
        using (_pixels) return SKImage.FromBitmap(_pixels);
    }

    void DrawRows(int from, int to)
    {
        Decode();
        using var target = _pixels.PeekPixels();
        using var surface = SKSurface.Create(target);
        using var tinted = MaterialValues.Filter(null, new(tint));
        using var paint = new SKPaint { IsAntialias = true, ColorFilter = tinted };
        surface.Canvas.ClipRect(new(0, from, width, to));
        surface.Canvas.Clear(SKColor.Empty);
        look.Draw(surface.Canvas, new(0, 0, width, height), scale, paint);
    }
}
