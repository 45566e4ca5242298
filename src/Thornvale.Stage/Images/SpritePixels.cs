using SkiaSharp;

namespace Thornvale.Stage;

/// <summary>Draws sprites at the size and scale in which the window shows them, once for each.</summary>
static class SpritePixels
{
    /// <param name="scale">Pixels that a unit has.</param>
    public static PixelCache.Pixels Get(PixelCache cache, SpriteLook look, int width, int height, float scale, uint tint = 0xffffffff)
    {
        var key = new PixelKey(look, width, height, tint, look.Type == ImageType.Simple ? 0 : (long)(scale * 1024));
        return cache.Find(key) ?? cache.Add(key, Draw(look, width, height, scale, tint));
    }

    static SKImage Draw(SpriteLook look, int width, int height, float scale, uint tint)
    {
        using var pixels = new SKBitmap(new SKImageInfo(width, height, SKColorType.Bgra8888, SKAlphaType.Premul));
        using var target = pixels.PeekPixels();
        _ = look.Sprite.Image; // decoded by one thread
        void DrawRows(int from, int to)
        {
            using var surface = SKSurface.Create(target);
            using var tinted = MaterialValues.Filter(null, new(tint));
            using var paint = new SKPaint { IsAntialias = true, ColorFilter = tinted };
            surface.Canvas.ClipRect(new(0, from, width, to));
            surface.Canvas.Clear(SKColor.Empty);
            look.Draw(surface.Canvas, new(0, 0, width, height), scale, paint);
        }
        if (width * height < Crew.WorthIt) DrawRows(0, height);
        else Crew.Run(part => DrawRows(height * part / Crew.Parts, height * (part + 1) / Crew.Parts));
        pixels.SetImmutable(); // the image takes them over
        return SKImage.FromBitmap(pixels);
    }
}
