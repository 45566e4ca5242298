namespace Thornvale.Content.Drawing;

/// <summary>The violet cloth of panels and windows: soft clouds and a little light from above.</summary>
public static class Cloth
{
    public static void Draw(SKCanvas c, SKRect r, float strength)
    {
        using var noise = SKShader.CreatePerlinNoiseFractalNoise(.03f, .045f, 4, 7);
        using var paint = new SKPaint { Shader = noise, BlendMode = SKBlendMode.SoftLight, Color = SKColors.White.A(strength) };
        c.DrawRect(r, paint);
        using var light = Ink.Glow(r.MidX, r.Top, r.Width * .7f, SKColors.White.A(.14f), SKColors.White.A(0));
        c.DrawRect(r, light);
    }
}
