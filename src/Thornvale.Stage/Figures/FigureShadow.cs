using SkiaSharp;

namespace Thornvale.Stage;

/// <summary>The soft shadow that a toy casts on the ground. A gradient costs a fraction of a blur.</summary>
static class FigureShadow
{
    static readonly SKShader Soft =
        SKShader.CreateRadialGradient(default, 1, [new(0xa8140a26), new(0x8c140a26), new(0x00140a26)], [0, .45f, 1], SKShaderTileMode.Clamp);

    /// <summary>A disc of radius 1.</summary>
    public static void Draw(SKCanvas c, float alpha)
    {
        using var paint = new SKPaint { IsAntialias = true, Shader = Soft, Color = SKColors.White.WithAlpha((byte)(alpha * 255)) };
        c.DrawCircle(0, 0, 1, paint);
    }
}
