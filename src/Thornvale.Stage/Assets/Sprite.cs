using System.Numerics;
using SkiaSharp;

namespace Thornvale.Stage;

/// <summary>A picture with its measures in units.</summary>
public sealed class Sprite
{
    readonly DecodedPicture _image;

    /// <summary>A picture whose pixels are units.</summary>
    public Sprite(string name, SKImage image) : this(name, new Vector2(image.Width, image.Height), new DecodedPicture(image)) { }

    /// <summary>The pixels are decoded when the picture is first drawn.</summary>
    public Sprite(string name, Vector2 size, DecodedPicture image)
    {
        Name = name;
        Size = size;
        _image = image;
    }

    public string Name { get; }
    public SKImage Image => _image.Image;

    /// <summary>Decodes the pixels in the background, since the picture will be drawn soon.</summary>
    public void DecodeAhead()
    {
        if (!_image.IsKnown) ThreadPool.UnsafeQueueUserWorkItem(static image => Try(image), _image, preferLocal: false);
    }

    /// <summary>The same for pictures that are shown together.</summary>
    public static Task DecodeAhead(IEnumerable<Sprite> sprites) => Decode(sprites.Where(sprite => !sprite._image.IsKnown));

    /// <summary>The same for pictures that are drawn as they are, for which copies at the window's scale don't help.</summary>
    internal static Task Hold(IEnumerable<Sprite> sprites) => Decode(sprites.Where(sprite => !sprite._image.IsHeld));

    static Task Decode(IEnumerable<Sprite> sprites)
    {
        var images = sprites.Select(sprite => sprite._image).ToArray();
        return images.Length == 0 ? Task.CompletedTask : Task.Run(() => Array.ForEach(images, Try));
    }

    /// <summary>What was made of the pixels is gone, so they will be needed again.</summary>
    internal void Forget() => _image.IsKnown = false;

    static void Try(DecodedPicture image)
    {
        try { _ = image.Image; }
        catch (Exception) { /* whoever draws it hears of it again */ }
    }

    /// <summary>What the picture measures on the canvas, without its margin.</summary>
    public Vector2 Size { get; }

    /// <summary>What a sliced image keeps unstretched, counted from the edge of the whole picture.</summary>
    public Sides Border { get; init; }

    /// <summary>
    /// How far the picture reaches beyond its rectangle, with its shadow, its glow or its ornaments. Less than nothing where empty sides are cut off.
    /// </summary>
    public Sides Margin { get; init; }

    /// <summary>The point that stands on a place or is turned about, in parts of the size from the lower left.</summary>
    public Vector2 Pivot { get; init; } = new(.5f);

    /// <summary>Pixels that a unit has in <see cref="Image"/>.</summary>
    public float Scale => Image.Width / (Size.X + Margin.Left + Margin.Right);

    /// <summary>
    /// The box that the whole picture covers when its rectangle is the given one. The margin of a stretched picture grows with it,
    /// that of a sliced one stays as it is.
    /// </summary>
    public Box Cover(Box box, bool stretched)
    {
        float x = stretched && Size.X > 0 ? box.W / Size.X : 1, y = stretched && Size.Y > 0 ? box.H / Size.Y : 1;
        return new(box.X - Margin.Left * x, box.Y - Margin.Bottom * y, box.W + (Margin.Left + Margin.Right) * x, box.H + (Margin.Top + Margin.Bottom) * y);
    }

    /// <summary>What stands where a picture is missing: a plain plate that hurts no screen.</summary>
    public static Sprite StandIn(string name) => new(name, new(64), Plate) { Border = new(20) };

    static readonly DecodedPicture Plate = new(() =>
    {
        using var surface = SKSurface.Create(new SKImageInfo(64, 64, SKColorType.Bgra8888, SKAlphaType.Premul));
        using var fill = new SKPaint { IsAntialias = true, Color = new(0x6d, 0x67, 0x80, 0x90) };
        using var line = new SKPaint { IsAntialias = true, Color = new(0x9a, 0x92, 0xb4), IsStroke = true, StrokeWidth = 3 };
        surface.Canvas.DrawRoundRect(3, 3, 58, 58, 14, 14, fill);
        surface.Canvas.DrawRoundRect(3, 3, 58, 58, 14, 14, line);
        return surface.Snapshot();
    });
}
