using SkiaSharp;

namespace Thornvale.Stage;

/// <summary>A sprite as an image shows it.</summary>
readonly record struct SpriteLook(Sprite Sprite, ImageType Type = ImageType.Simple, bool FlipX = false, bool FlipY = false, bool Grey = false)
{
    /// <summary>Mixes two halvings of a picture, which takes forty times as long as the others.</summary>
    static readonly SKSamplingOptions Smooth = new(SKFilterMode.Linear, SKMipmapMode.Linear);
    static readonly SKSamplingOptions Halved = new(SKFilterMode.Linear, SKMipmapMode.Nearest), Plain = new(SKFilterMode.Linear);

    public ImageType Type { get; } = Type == ImageType.Sliced && Sprite.Border == default ? ImageType.Simple : Type;

    /// <summary>Fills a place. Any thread.</summary>
    /// <param name="scale">Pixels that a unit has: borders and tiles keep their size in units.</param>
    public void Draw(SKCanvas c, SKRect place, float scale, SKPaint paint)
    {
        var given = paint.ColorFilter;
        using var greyed = Grey ? MaterialValues.SwitchedOff() : null;
        using var both = greyed != null && given != null ? SKColorFilter.CreateCompose(given, greyed) : null;
        paint.ColorFilter = both ?? greyed ?? given;
        c.Save();
        c.Translate(place.Left, place.Top);
        if (FlipX || FlipY) c.Scale(FlipX ? -1 : 1, FlipY ? -1 : 1, place.Width / 2, place.Height / 2);
        var all = new SKRect(0, 0, place.Width, place.Height);
        var image = Sprite.Image;
        float k = scale / Sprite.Scale;
        switch (Type)
        {
            case ImageType.Simple:
                c.DrawImage(image, all, Reduced(image.Width / all.Width, image.Height / all.Height), paint);
                break;
            case ImageType.Tiled:
                using (var shader = image.ToShader(SKShaderTileMode.Repeat, SKShaderTileMode.Repeat, Reduced(1 / k, 1 / k),
                    SKMatrix.CreateScale(k, k)))
                {
                    paint.Shader = shader;
                    c.DrawRect(all, paint);
                    paint.Shader = null;
                }
                break;
            case ImageType.Mirrored:
                DrawMirrored(c, all, paint);
                break;
            case ImageType.Sliced:
                DrawSliced(c, all, scale, paint);
                break;
        }
        c.Restore();
        paint.ColorFilter = given;
    }

    /// <param name="across">Pixels of the picture for one of the window.</param>
    static SKSamplingOptions Reduced(float across, float upright)
    {
        if (Math.Max(across, upright) < 2.1f) return Plain; // none is left out; half the size, as in a window of the usual one, is exact
        float halvings = MathF.Log2(across * upright) / 2;
        return halvings - MathF.Floor(halvings) < .5f ? Halved : Smooth; // the nearest halving would be too small, and blurred
    }

    void DrawMirrored(SKCanvas c, SKRect all, SKPaint paint)
    {
        var (size, margin) = (Sprite.Size, Sprite.Margin);
        float k = all.Height / size.Y, width = MathF.Round(size.X * k), left = MathF.Round((all.Width - width) / 2);
        var one = new SKRect(-margin.Left * k, -margin.Top * k, width + margin.Right * k, all.Height + margin.Bottom * k);
        int beside = (int)MathF.Ceiling(left / width);
        for (int i = -beside; i <= beside; i++)
        {
            c.Save();
            c.Translate(left + i * width, 0);
            if (i % 2 != 0) c.Scale(-1, 1, width / 2, 0);
            c.DrawImage(Sprite.Image, one, Reduced(Sprite.Image.Width / one.Width, Sprite.Image.Height / one.Height), paint);
            c.Restore();
        }
    }

    void DrawSliced(SKCanvas c, SKRect all, float scale, SKPaint paint)
    {
        var (image, border, own) = (Sprite.Image, Sprite.Border, Sprite.Scale);
        // A rectangle smaller than its borders squeezes them.
        float across = (border.Left + border.Right) * scale, upright = (border.Top + border.Bottom) * scale;
        float squeezed = scale * Math.Min(1, Math.Min(all.Width / Math.Max(1, across), all.Height / Math.Max(1, upright)));
        static float[] Cuts(float from, float to, float size) => [0, MathF.Round(from), size - MathF.Round(to), size];
        float[] sx = Cuts(border.Left * own, border.Right * own, image.Width), dx = Cuts(border.Left * squeezed, border.Right * squeezed, all.Width);
        float[] sy = Cuts(border.Top * own, border.Bottom * own, image.Height), dy = Cuts(border.Top * squeezed, border.Bottom * squeezed, all.Height);
        bool IsPressed(float[] from, float[] to) => (to[2] - to[1]) * own < (from[2] - from[1]) * squeezed;
        bool narrow = IsPressed(sx, dx), low = IsPressed(sy, dy);
        paint.IsAntialias = false; // no seams
        for (int y = 0; y < 3; y++)
            for (int x = 0; x < 3; x++)
                if (dx[x + 1] > dx[x] && dy[y + 1] > dy[y] && sx[x + 1] > sx[x] && sy[y + 1] > sy[y])
                    c.DrawImage(image, new SKRect(sx[x], sy[y], sx[x + 1], sy[y + 1]), new SKRect(dx[x], dy[y], dx[x + 1], dy[y + 1]),
                        x == 1 && narrow || y == 1 && low ? Plain // smaller versions of a picture are blurred in both directions
                            : Reduced((sx[x + 1] - sx[x]) / (dx[x + 1] - dx[x]), (sy[y + 1] - sy[y]) / (dy[y + 1] - dy[y])), paint);
        paint.IsAntialias = true;
    }
}
