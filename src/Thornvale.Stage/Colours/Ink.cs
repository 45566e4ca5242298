using SkiaSharp;

namespace Thornvale.Stage;

/// <summary>Colours and paints. A paint made here is used up by <see cref="Paint(SKCanvas, SKPath, SKPaint)"/>, which also disposes it.</summary>
public static class Ink
{
    public static SKColor Mix(SKColor a, SKColor b, float t)
    {
        t = Math.Clamp(t, 0, 1);
        byte Between(byte x, byte y) => (byte)(x + (y - x) * t);
        return new(Between(a.Red, b.Red), Between(a.Green, b.Green), Between(a.Blue, b.Blue), Between(a.Alpha, b.Alpha));
    }

    /// <summary>Towards white.</summary>
    public static SKColor Up(this SKColor c, float t) => Mix(c, SKColors.White.WithAlpha(c.Alpha), t);

    /// <summary>Towards ink.</summary>
    public static SKColor Down(this SKColor c, float t) => Mix(c, Palette.Ink.WithAlpha(c.Alpha), t);

    public static SKColor A(this SKColor c, float alpha) => c.WithAlpha((byte)(255 * Math.Clamp(alpha, 0, 1)));

    public static SKPaint Fill(SKColor c, float blur = 0) => new() { IsAntialias = true, Color = c, MaskFilter = Blur(blur) };

    public static SKPaint Line(SKColor c, float width, float blur = 0) => new()
    {
        IsAntialias = true, Color = c, IsStroke = true, StrokeWidth = width,
        StrokeJoin = SKStrokeJoin.Round, StrokeCap = SKStrokeCap.Round, MaskFilter = Blur(blur),
    };

    /// <summary>A gradient from the top of the box to its bottom.</summary>
    public static SKPaint Down(SKRect r, params SKColor[] colors) =>
        Shade(SKShader.CreateLinearGradient(new(r.Left, r.Top), new(r.Left, r.Bottom), colors, SKShaderTileMode.Clamp));

    /// <summary>A gradient from the left side of the box to its right.</summary>
    public static SKPaint Across(SKRect r, params SKColor[] colors) =>
        Shade(SKShader.CreateLinearGradient(new(r.Left, 0), new(r.Right, 0), colors, SKShaderTileMode.Clamp));

    /// <summary>A gradient along the diagonal of the box, from the lamp away.</summary>
    public static SKPaint Slant(SKRect r, params SKColor[] colors) =>
        Shade(SKShader.CreateLinearGradient(new(r.Left, r.Top), new(r.Right, r.Bottom), colors, SKShaderTileMode.Clamp));

    /// <summary>A round gradient from the middle outwards.</summary>
    public static SKPaint Glow(float x, float y, float radius, params SKColor[] colors) =>
        Shade(SKShader.CreateRadialGradient(new(x, y), radius, colors, SKShaderTileMode.Clamp));

    /// <summary>The lamp's light from the upper left over one carved and painted board.</summary>
    public static SKPaint Lamp(SKRect r, SKColor light, SKColor mid, SKColor dark) => Shade(SKShader.CreateRadialGradient(
        new(r.Left + r.Width * .34f, r.Top + r.Height * .16f), Math.Max(r.Width, r.Height) * 1.02f,
        [light.Up(.25f), Mix(light, mid, .45f), mid, Mix(mid, dark, .62f)], [0, .26f, .6f, 1], SKShaderTileMode.Clamp));

    /// <summary>A paint that has the shader to itself.</summary>
    public static SKPaint Shade(SKShader shader)
    {
        using (shader) return new() { IsAntialias = true, IsDither = true, Shader = shader };
    }

    /// <summary>The same paint as a line.</summary>
    public static SKPaint AsLine(this SKPaint paint, float width)
    {
        paint.IsStroke = true;
        paint.StrokeWidth = width;
        paint.StrokeJoin = SKStrokeJoin.Round;
        return paint;
    }

    /// <summary>Draws the shape and uses the paint up.</summary>
    public static void Paint(this SKCanvas canvas, SKPath shape, SKPaint paint)
    {
        using (paint) canvas.DrawPath(shape, paint);
    }

    /// <inheritdoc cref="Paint(SKCanvas, SKPath, SKPaint)"/>
    public static void Paint(this SKCanvas canvas, SKRect box, float radius, SKPaint paint)
    {
        using (paint) canvas.DrawRoundRect(box, radius, radius, paint);
    }

    /// <summary>Runs the drawing clipped to the shape.</summary>
    public static void Inside(this SKCanvas canvas, SKPath shape, Action draw)
    {
        canvas.Save();
        canvas.ClipPath(shape, SKClipOperation.Intersect, true);
        draw();
        canvas.Restore();
    }

    /// <summary>Runs the drawing moved by the distance.</summary>
    public static void Moved(this SKCanvas canvas, float x, float y, Action draw)
    {
        canvas.Save();
        canvas.Translate(x, y);
        draw();
        canvas.Restore();
    }

    static SKMaskFilter? Blur(float sigma) => sigma > 0 ? SKMaskFilter.CreateBlur(SKBlurStyle.Normal, sigma) : null;
}
