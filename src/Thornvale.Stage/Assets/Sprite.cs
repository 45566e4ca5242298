using System.Numerics;
using SkiaSharp;

namespace Thornvale.Stage;

/// <summary>A picture with its measures in units, and the scaled and tinted copies that have been drawn from it.</summary>
public sealed class Sprite
{
    static readonly SKSamplingOptions Smooth = new(SKFilterMode.Linear, SKMipmapMode.Linear);
    readonly Lazy<SKImage> _image;
    readonly Dictionary<(int, int, int, uint, bool), SKImage> _baked = [];

    /// <summary>A picture whose pixels are units.</summary>
    public Sprite(string name, SKImage image) : this(name, new Vector2(image.Width, image.Height), new Lazy<SKImage>(image)) { }

    /// <summary>The pixels are decoded when the picture is first drawn.</summary>
    public Sprite(string name, Vector2 size, Lazy<SKImage> image)
    {
        Name = name;
        Size = size;
        _image = image;
    }

    public string Name { get; }
    public SKImage Image => _image.Value;

    /// <summary>What the picture measures on the canvas, without its margin.</summary>
    public Vector2 Size { get; }

    /// <summary>What a sliced image keeps unstretched, counted from the edge of the whole picture.</summary>
    public Sides Border { get; init; }

    /// <summary>How far the picture reaches beyond its rectangle, with its shadow, its glow or its ornaments.</summary>
    public Sides Margin { get; init; }

    /// <summary>The point that stands on a place or is turned about, in parts of the size from the lower left.</summary>
    public Vector2 Pivot { get; init; } = new(.5f);

    /// <summary>Pixels that a unit has in <see cref="Image"/>.</summary>
    public float Scale => Image.Width / (Size.X + Margin.Left + Margin.Right);

    /// <summary>The box that the whole picture covers when its rectangle is the given one.</summary>
    public Box Cover(Box box) => new(box.X - Margin.Left, box.Y - Margin.Bottom, box.W + Margin.Left + Margin.Right, box.H + Margin.Top + Margin.Bottom);

    /// <summary>
    /// The whole picture in exactly these pixels, from the cache or, if `make` is set, newly drawn. `scale` is the number of pixels
    /// that a unit has on the screen: a sliced picture keeps its border at that scale.
    /// </summary>
    public SKImage? Bake(int width, int height, float scale, SKColor tint, bool sliced, bool make)
    {
        sliced &= Border != default;
        var key = (width, height, sliced ? (int)(scale * 256) : 0, (uint)tint | 0xff000000, sliced);
        if (_baked.TryGetValue(key, out var baked) || !make) return baked;
        using var surface = SKSurface.Create(new SKImageInfo(width, height, SKColorType.Bgra8888, SKAlphaType.Premul));
        using var paint = new SKPaint();
        if ((uint)tint.WithAlpha(255) != 0xffffffff) paint.ColorFilter = SKColorFilter.CreateBlendMode(tint.WithAlpha(255), SKBlendMode.Modulate);
        if (sliced) Slice(surface.Canvas, width, height, scale, paint);
        else surface.Canvas.DrawImage(Image, new SKRect(0, 0, width, height), Smooth, paint);
        return _baked[key] = surface.Snapshot();
    }

    void Slice(SKCanvas canvas, int width, int height, float scale, SKPaint paint)
    {
        float k = scale / Scale;
        int w = Math.Max(1, (int)MathF.Round(Image.Width * k)), h = Math.Max(1, (int)MathF.Round(Image.Height * k));
        var scaled = w == Image.Width && h == Image.Height ? Image : Bake(w, h, scale, SKColors.White, sliced: false, make: true)!;
        var middle = new SKRectI((int)MathF.Round(Border.Left * scale), (int)MathF.Round(Border.Top * scale),
            w - (int)MathF.Round(Border.Right * scale), h - (int)MathF.Round(Border.Bottom * scale));
        canvas.DrawImageNinePatch(scaled, middle, new SKRect(0, 0, width, height), SKFilterMode.Linear, paint);
    }

    /// <summary>What stands where a picture is missing: a plain plate that hurts no screen.</summary>
    public static Sprite StandIn(string name) => new(name, new(64), Plate) { Border = new(20) };

    static readonly Lazy<SKImage> Plate = new(() =>
    {
        using var surface = SKSurface.Create(new SKImageInfo(64, 64, SKColorType.Bgra8888, SKAlphaType.Premul));
        using var fill = new SKPaint { IsAntialias = true, Color = new(0x6d, 0x67, 0x80, 0x90) };
        using var line = new SKPaint { IsAntialias = true, Color = new(0x9a, 0x92, 0xb4), IsStroke = true, StrokeWidth = 3 };
        surface.Canvas.DrawRoundRect(3, 3, 58, 58, 14, 14, fill);
        surface.Canvas.DrawRoundRect(3, 3, 58, 58, 14, 14, line);
        return surface.Snapshot();
    });
}
