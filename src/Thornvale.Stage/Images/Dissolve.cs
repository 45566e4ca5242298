using System.Runtime.InteropServices;
using SkiaSharp;

namespace Thornvale.Stage;

/// <summary>Eats a picture away in soft spots.</summary>
static class Dissolve
{
    const float Edge = .12f;

    /// <summary>An even spread of brightness, so that half the progress shows half the picture.</summary>
    static readonly Lazy<SKImage> Spots = new(() =>
    {
        const int size = 128;
        var info = new SKImageInfo(size, size, SKColorType.Bgra8888, SKAlphaType.Premul);
        using var noise = new SKBitmap(info);
        using (var canvas = new SKCanvas(noise))
        using (var shader = SKShader.CreatePerlinNoiseFractalNoise(.06f, .06f, 3, 7, new SKSizeI(size, size)))
        using (var paint = new SKPaint { Shader = shader }) canvas.DrawRect(0, 0, size, size, paint);
        var (bright, spots) = (noise.Pixels, new uint[size * size]);
        int rank = 0;
        foreach (int place in Enumerable.Range(0, spots.Length).OrderBy(i => bright[i].Red)) spots[place] = (uint)(rank++ * 255 / spots.Length) << 24;
        return SKImage.FromPixelCopy(info, MemoryMarshal.AsBytes(spots.AsSpan()));
    });

    /// <summary>Keeps that part of what the layer holds.</summary>
    public static void Cut(SKCanvas c, SKPaint paint, SKRect place, float progress)
    {
        float gain = 1 / Edge, shown = Math.Clamp(progress, 0, 1) * (1 + Edge) - Edge;
        using var filter = SKColorFilter.CreateColorMatrix([0, 0, 0, 0, 0, 0, 0, 0, 0, 0, 0, 0, 0, 0, 0, 0, 0, 0, -gain, 1 + shown * gain]);
        paint.Color = SKColors.Black;
        paint.ColorFilter = filter;
        paint.BlendMode = SKBlendMode.DstIn;
        c.DrawImage(Spots.Value, place, new SKSamplingOptions(SKFilterMode.Linear), paint);
        paint.BlendMode = SKBlendMode.SrcOver;
        paint.ColorFilter = null;
    }
}
