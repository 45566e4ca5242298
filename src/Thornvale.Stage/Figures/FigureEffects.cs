using System.Numerics;
using SkiaSharp;

namespace Thornvale.Stage;

/// <summary>The shadow on the ground, and the pattern in which figures dissolve.</summary>
static class FigureEffects
{
    static readonly SKShader Soft = SKShader.CreateRadialGradient(default, 1, [new(0xa8140a26), new(0x8c140a26), new(0x00140a26)], [0, .45f, 1], SKShaderTileMode.Clamp);
    static readonly Lazy<SKImage> Chips = new(DrawChips);

    /// <summary>A soft disc of radius 1.</summary>
    public static void Shadow(SKCanvas c, float alpha)
    {
        using var paint = new SKPaint { IsAntialias = true, Shader = Soft, Color = SKColors.White.WithAlpha((byte)(alpha * 255)) };
        c.DrawCircle(0, 0, 1, paint);
    }

    /// <summary>Takes chips out of what was drawn on the layer, more of them the smaller the progress is.</summary>
    public static void Dissolve(SKCanvas c, float progress, in Matrix3x2 toPixels)
    {
        const float sharp = 7;
        using var pattern = Chips.Value.ToShader(SKShaderTileMode.Repeat, SKShaderTileMode.Repeat, new SKSamplingOptions(SKFilterMode.Linear),
            SKMatrix.CreateTranslation(toPixels.M31, toPixels.M32));
        using var paint = new SKPaint { BlendMode = SKBlendMode.DstIn, Shader = pattern };
        paint.ColorFilter = SKColorFilter.CreateColorMatrix([0, 0, 0, 0, 0, 0, 0, 0, 0, 0, 0, 0, 0, 0, 0, -sharp, 0, 0, 0, progress * (sharp + 1)]);
        c.DrawPaint(paint);
    }

    /// <summary>Overlapping flakes of random brightness, tileable.</summary>
    static SKImage DrawChips()
    {
        const int size = 192;
        var random = new Random(7);
        using var surface = SKSurface.Create(new SKImageInfo(size, size));
        surface.Canvas.Clear(new SKColor(128, 128, 128));
        using var paint = new SKPaint { IsAntialias = true };
        for (int i = 0; i < 900; i++)
        {
            float x = random.NextSingle() * size, y = random.NextSingle() * size, w = 3 + random.NextSingle() * 9;
            byte grey = (byte)random.Next(0, 256);
            paint.Color = new(grey, grey, grey);
            for (int dx = -size; dx <= size; dx += size)
                for (int dy = -size; dy <= size; dy += size) surface.Canvas.DrawOval(x + dx, y + dy, w * .6f, w, paint);
        }
        return surface.Snapshot();
    }
}
