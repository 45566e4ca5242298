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
        using var surface = SKSurface.Create(new SKImageInfo(size, size, SKColorType.Bgra8888, SKAlphaType.Premul));
        using (var shader = SKShader.CreatePerlinNoiseFractalNoise(.06f, .06f, 3, 7, new SKSizeI(size, size)))
        using (var paint = new SKPaint { Shader = shader }) surface.Canvas.DrawRect(0, 0, size, size, paint);
        using var bitmap = new SKBitmap(size, size, SKColorType.Bgra8888, SKAlphaType.Premul);
        using (var noise = surface.Snapshot()) noise.ReadPixels(bitmap.Info, bitmap.GetPixels(), bitmap.RowBytes, 0, 0);
        var places = Enumerable.Range(0, size * size).OrderBy(i => bitmap.GetPixel(i % size, i / size).Red).ToArray();
        for (int rank = 0; rank < places.Length; rank++)
            bitmap.SetPixel(places[rank] % size, places[rank] / size, SKColors.Black.WithAlpha((byte)(rank * 255 / places.Length)));
        return SKImage.FromBitmap(bitmap);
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
