using Thornvale.Content.Building;
using Thornvale.Stage;

namespace Thornvale.Content.Figures;

/// <summary>The same figure without base and legs, as close as its head allows.</summary>
static class Portrait
{
    public static Made Draw(FigureData bust, int width, int height) => Encode(width, height, c => Draw(c, bust, width, height));

    /// <summary>What the same picture shows where its eyes are, with the eyes shut.</summary>
    public static Made Eyelids(FigureData bust, int width, int height)
    {
        using var open = Pixels(bust, width, height, eyesShut: false);
        using var shut = Pixels(bust, width, height, eyesShut: true);
        var eyes = SKRectI.Empty;
        for (var y = 0; y < height; y++)
            for (var x = 0; x < width; x++)
                if (open.GetPixel(x, y) != shut.GetPixel(x, y)) eyes = eyes.IsEmpty ? new(x, y, x + 1, y + 1) : SKRectI.Union(eyes, new(x, y, x + 1, y + 1));
        return Encode(width, height, c =>
        {
            c.ClipRect(eyes);
            Draw(c, bust, width, height, eyesShut: true);
        });
    }

    static SKBitmap Pixels(FigureData bust, int width, int height, bool eyesShut)
    {
        var pixels = new SKBitmap(width, height, SKColorType.Bgra8888, SKAlphaType.Premul);
        using var canvas = new SKCanvas(pixels);
        canvas.Clear(SKColor.Empty);
        Draw(canvas, bust, width, height, eyesShut);
        return pixels;
    }

    /// <summary>The same square picture, only smaller.</summary>
    public static Made Small(FigureData bust, int size) => Encode(size, size, c =>
    {
        c.Scale(size / 256f);
        Draw(c, bust, 256, 256);
    });

    /// <summary>A picture whose pixels are units.</summary>
    static Made Encode(int width, int height, Action<SKCanvas> draw)
    {
        using var surface = SKSurface.Create(new SKImageInfo(width, height, SKColorType.Bgra8888, SKAlphaType.Premul));
        draw(surface.Canvas);
        using var image = surface.Snapshot();
        using var pixels = image.PeekPixels();
        using var data = pixels!.Encode(new SKWebpEncoderOptions(SKWebpEncoderCompression.Lossy, 90))!;
        return new(data.ToArray(), $"size {width} {height}");
    }

    public static void Draw(SKCanvas c, FigureData bust, int width, int height, bool eyesShut = false)
    {
        // Ears, horns and hats may leave the picture; faces may not, and the body has to reach the lower edge.
        var neck = bust.Bones[bust.Bone("head")];
        float head = Math.Min(neck.Y - bust.Bounds[1], 142), wide = Math.Max(neck.X - bust.Bounds[0], bust.Bounds[2] - neck.X) * 1.9f;
        float scale = Math.Clamp(Math.Min(height * .66f / head, width / wide), .9f, 1.6f);
        float foot = Math.Max(height * .06f + head * scale, height - (-neck.Y - 34) * scale);
        var painter = new FigurePainter(bust, bust, scale / bust.Scale);
        c.Save();
        c.Translate(width * .5f - neck.X * scale, foot - neck.Y * scale);
        painter.Draw(c, new FigurePose(bust.Bones.Length).At(bust.Bones) with { EyesShut = eyesShut });
        c.Restore();
    }
}
