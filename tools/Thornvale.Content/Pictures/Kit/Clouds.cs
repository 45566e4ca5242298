namespace Thornvale.Content.Pictures;

/// <summary>The cloudy weave of violet cloth, as light and dark spots without a seam: it is tiled over panels of any size.</summary>
public sealed class Clouds : Picture
{
    protected override int Spill => 0;

    /// <summary>How far the spots stand out, from 0 to 1.</summary>
    public float Strength { get; set; } = .3f;

    protected override void Draw(SKCanvas c, SKRect r)
    {
        using var noise = SKShader.CreatePerlinNoiseFractalNoise(.0118f, .0157f, 5, 11, new SKSizeI((int)r.Width, (int)r.Height));
        Spots(c, r, noise, SKColors.White, Strength);
        Spots(c, r, noise, Palette.Ink, -Strength);
    }

    /// <summary>One colour, seen where the noise is above its middle, or below it when the gain is negative.</summary>
    static void Spots(SKCanvas c, SKRect r, SKShader noise, SKColor color, float gain)
    {
        using var filter = SKColorFilter.CreateColorMatrix([0, 0, 0, 0, color.Red / 255f, 0, 0, 0, 0, color.Green / 255f, 0, 0, 0, 0, color.Blue / 255f,
            gain, 0, 0, 0, -gain * .5f]);
        using var paint = new SKPaint { Shader = noise, ColorFilter = filter };
        c.DrawRect(r, paint);
    }
}
