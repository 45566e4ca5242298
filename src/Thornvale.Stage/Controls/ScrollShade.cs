using System.Numerics;
using SkiaSharp;

namespace Thornvale.Stage;

/// <summary>Darkens the upper and the lower end of a list where it goes on.</summary>
sealed class ScrollShade : Graphic
{
    const float Depth = 48;
    const byte Darkness = 115;
    /// <summary>One unit wide and deep. It is weaker at the sides, where the list itself has no edge.</summary>
    static readonly SKShader Fade = SKShader.CreateCompose(
        SKShader.CreateLinearGradient(default, new(0, 1), [Palette.Ink.WithAlpha(Darkness), Palette.Ink.WithAlpha(0)], SKShaderTileMode.Clamp),
        SKShader.CreateLinearGradient(default, new(1, 0),
            [SKColors.Empty, SKColors.Black, SKColors.Black, SKColors.Empty], [0, .08f, .92f, 1], SKShaderTileMode.Clamp),
        SKBlendMode.DstIn);

    float _above, _below;

    public ScrollShade() => Raycast = false;

    /// <summary>How much is hidden, in units.</summary>
    public void Show(float above, float below)
    {
        (above, below) = (Math.Clamp(above, 0, Depth), Math.Clamp(below, 0, Depth));
        if ((above, below) == (_above, _below)) return;
        (_above, _below) = (above, below);
        Changed();
    }

    protected internal override Box? Extent => Rect.Local;

    protected internal override SKRectI Prepare(in Matrix3x2 toPixels, SKColor tint) => _above + _below <= 0 ? default : Outer(toPixels, Rect.Local);

    protected internal override void Draw(SKCanvas c, SKPaint paint, in DrawItem item)
    {
        var box = Rect.Local;
        paint.Shader = Fade;
        c.Save();
        c.Concat(item.ToPixels.ToSkia());
        DrawEnd(c, paint, item.Opacity, _above, box, box.Max.Y, -Depth);
        DrawEnd(c, paint, item.Opacity, _below, box, box.Y, Depth);
        c.Restore();
        paint.Shader = null;
    }

    static void DrawEnd(SKCanvas c, SKPaint paint, byte opacity, float hidden, Box box, float edge, float inwards)
    {
        if (hidden <= 0) return;
        paint.Color = SKColors.White.WithAlpha((byte)(opacity * hidden / Depth));
        c.Save();
        c.Translate(box.X, edge);
        c.Scale(box.W, inwards);
        c.DrawRect(0, 0, 1, 1, paint);
        c.Restore();
    }
}
