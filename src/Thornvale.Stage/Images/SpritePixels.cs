using SkiaSharp;

namespace Thornvale.Stage;

/// <summary>Draws sprites at the size and scale in which the window shows them, once for each.</summary>
static class SpritePixels
{
    static readonly SKSamplingOptions Smooth = new(SKFilterMode.Linear, SKMipmapMode.Linear);

    /// <summary>For what is pressed together in one direction only: smaller versions of a picture are blurred in both.</summary>
    static readonly SKSamplingOptions Pressed = new(SKFilterMode.Linear);

    /// <param name="scale">Pixels that a unit has: borders and tiles keep their size in units.</param>
    public static PixelCache.Pixels Get(PixelCache cache, Sprite sprite, int width, int height, float scale, ImageType type = ImageType.Simple,
        bool flipX = false, bool flipY = false, bool grey = false, uint tint = 0xffffffff)
    {
        if (type == ImageType.Sliced && sprite.Border == default) type = ImageType.Simple;
        long units = type == ImageType.Simple ? 0 : (long)(scale * 1024);
        var key = new PixelKey(sprite, width, height, tint, units << 8 | (long)type << 3 | (flipX ? 4L : 0) | (flipY ? 2L : 0) | (grey ? 1L : 0));
        return cache.Find(key) ?? cache.Add(key, Draw(sprite, width, height, scale, type, flipX, flipY, grey, tint));
    }

    static SKImage Draw(Sprite sprite, int width, int height, float scale, ImageType type, bool flipX, bool flipY, bool grey, uint tint)
    {
        using var pixels = new SKBitmap(new SKImageInfo(width, height, SKColorType.Bgra8888, SKAlphaType.Premul));
        using var target = pixels.PeekPixels();
        _ = sprite.Image; // decoded by one thread
        void DrawRows(int from, int to)
        {
            using var surface = SKSurface.Create(target);
            using var paint = new SKPaint { IsAntialias = true };
            using var colored = tint == 0xffffffff ? null : SKColorFilter.CreateBlendMode(new SKColor(tint), SKBlendMode.Modulate);
            paint.ColorFilter = colored;
            surface.Canvas.ClipRect(new(0, from, width, to));
            surface.Canvas.Clear(SKColor.Empty);
            DrawLive(surface.Canvas, sprite, new(0, 0, width, height), scale, type, flipX, flipY, grey, paint);
        }
        if (width * height < Crew.WorthIt) DrawRows(0, height);
        else Crew.Run(part => DrawRows(height * part / Crew.Parts, height * (part + 1) / Crew.Parts));
        pixels.SetImmutable(); // the image takes them over
        return SKImage.FromBitmap(pixels);
    }

    /// <summary>Draws without the cache. Any thread.</summary>
    public static void DrawLive(SKCanvas c, Sprite sprite, SKRect place, float scale, ImageType type, bool flipX, bool flipY, bool grey, SKPaint paint)
    {
        if (type == ImageType.Sliced && sprite.Border == default) type = ImageType.Simple;
        var given = paint.ColorFilter;
        using var greyed = grey ? MaterialValues.SwitchedOff() : null;
        using var both = greyed != null && given != null ? SKColorFilter.CreateCompose(given, greyed) : null;
        paint.ColorFilter = both ?? greyed ?? given;
        c.Save();
        c.Translate(place.Left, place.Top);
        if (flipX || flipY) c.Scale(flipX ? -1 : 1, flipY ? -1 : 1, place.Width / 2, place.Height / 2);
        var all = new SKRect(0, 0, place.Width, place.Height);
        float k = scale / sprite.Scale;
        switch (type)
        {
            case ImageType.Simple:
                c.DrawImage(sprite.Image, all, Reduced(sprite.Image, all.Width, all.Height, paint), paint);
                break;
            case ImageType.Tiled:
                using (var shader = sprite.Image.ToShader(SKShaderTileMode.Repeat, SKShaderTileMode.Repeat, Reduced(sprite.Image, sprite.Image.Width * k, sprite.Image.Height * k, paint), SKMatrix.CreateScale(k, k)))
                {
                    paint.Shader = shader;
                    c.DrawRect(all, paint);
                    paint.Shader = null;
                }
                break;
            case ImageType.Sliced:
                DrawSliced(c, sprite, all, k, paint);
                break;
        }
        c.Restore();
        paint.ColorFilter = given;
    }

    /// <summary>
    /// Smooth mixes two halvings of a picture. When one of them is just what is asked for, as in a window of the usual size, copying it
    /// gives the same pixels a hundred times faster.
    /// </summary>
    static SKSamplingOptions Reduced(SKImage image, float width, float height, SKPaint paint)
    {
        float times = image.Width / width;
        bool halved = times == image.Height / height && times >= 1 && float.IsPow2(times) && float.IsInteger(width) && float.IsInteger(height);
        return halved && paint.ColorFilter == null ? new(SKFilterMode.Linear, SKMipmapMode.Nearest) : Smooth;
    }

    static void DrawSliced(SKCanvas c, Sprite sprite, SKRect all, float k, SKPaint paint)
    {
        var (image, border) = (sprite.Image, sprite.Border);
        float units = sprite.Scale * k;
        // A rectangle smaller than its borders squeezes them.
        float across = (border.Left + border.Right) * units, upright = (border.Top + border.Bottom) * units;
        float squeezed = units * Math.Min(1, Math.Min(all.Width / Math.Max(1, across), all.Height / Math.Max(1, upright)));
        static float[] Cuts(float from, float to, float size) => [0, MathF.Round(from), size - MathF.Round(to), size];
        float[] sx = Cuts(border.Left * sprite.Scale, border.Right * sprite.Scale, image.Width), dx = Cuts(border.Left * squeezed, border.Right * squeezed, all.Width);
        float[] sy = Cuts(border.Top * sprite.Scale, border.Bottom * sprite.Scale, image.Height), dy = Cuts(border.Top * squeezed, border.Bottom * squeezed, all.Height);
        bool IsPressed(float[] from, float[] to) => (to[2] - to[1]) * sprite.Scale < (from[2] - from[1]) * squeezed;
        bool narrow = IsPressed(sx, dx), low = IsPressed(sy, dy);
        paint.IsAntialias = false; // no seams
        for (int y = 0; y < 3; y++)
            for (int x = 0; x < 3; x++)
                if (dx[x + 1] > dx[x] && dy[y + 1] > dy[y] && sx[x + 1] > sx[x] && sy[y + 1] > sy[y])
                    c.DrawImage(image, new SKRect(sx[x], sy[y], sx[x + 1], sy[y + 1]), new SKRect(dx[x], dy[y], dx[x + 1], dy[y + 1]),
                        x == 1 && narrow || y == 1 && low ? Pressed : Smooth, paint);
        paint.IsAntialias = true;
    }
}
