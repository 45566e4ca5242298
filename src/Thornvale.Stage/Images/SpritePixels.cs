using SkiaSharp;

namespace Thornvale.Stage;

/// <summary>Draws sprites at the size and scale in which the window shows them, once for each.</summary>
static class SpritePixels
{
    /// <param name="scale">Pixels that a unit has.</param>
    public static PixelCache.Pixels Get(PixelCache cache, SpriteLook look, int width, int height, float scale, uint tint = 0xffffffff)
    {
        var key = Key(look, width, height, scale, tint);
        return cache.Find(key) ?? cache.Add(key, Draw(look, width, height, scale, tint));
    }

    /// <summary>The same in the background, for what is about to show.</summary>
    public static async Task GetAhead(PixelCache cache, SpriteLook look, int width, int height, float scale, uint tint)
    {
        var key = Key(look, width, height, scale, tint);
        if (cache.Find(key) != null) return;
        var image = await Task.Run(() => Draw(look, width, height, scale, tint, alone: true));
        if (cache.Find(key) == null) cache.Add(key, image);
        else image.Dispose(); // it was needed sooner
    }

    static PixelKey Key(SpriteLook look, int width, int height, float scale, uint tint) =>
        new(look, width, height, tint, look.Type == ImageType.Simple ? 0 : (long)(scale * 1024));

    /// <param name="alone">Without the threads that draw frames.</param>
    static SKImage Draw(SpriteLook look, int width, int height, float scale, uint tint, bool alone = false)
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
        if (alone || width * height < Crew.WorthIt) DrawRows(0, height);
        else Crew.Run(part => DrawRows(height * part / Crew.Parts, height * (part + 1) / Crew.Parts));
        pixels.SetImmutable(); // the image takes them over
        return SKImage.FromBitmap(pixels);
    }
}
