namespace Thornvale.Content.Drawing;

/// <summary>The gold of frames and ornaments.</summary>
public static class Gilding
{
    static readonly SKColor[] Run =
        [Palette.Hex(0xfff6c9), Palette.Hex(0xf6cf5e), Palette.Hex(0xb87420), Palette.Hex(0xffe79a), Palette.Hex(0xd8992f), Palette.Hex(0x7d4510)];

    /// <summary>Gold changes along the diagonal.</summary>
    public static SKPaint Paint(SKRect r) => Slant(r, Run);

    /// <summary>
    /// A gold edge along a shape. `outline` gives the shape drawn in by a distance,
    /// for the light on the edge's outer side and its inner shade.
    /// </summary>
    public static void Edge(SKCanvas c, Func<float, SKPath> outline, float width)
    {
        using SKPath middle = outline(0), light = outline(-width * .27f), shade = outline(width * .3f);
        var r = middle.Bounds;
        c.Paint(middle, Line(Palette.GoldInk, width + 4));
        c.Paint(middle, Paint(r).AsLine(width));
        c.Paint(light, Slant(r, SKColors.White.A(.8f), SKColors.White.A(.45f), SKColors.White.A(.2f)).AsLine(Math.Max(1, width * .17f)));
        c.Paint(shade, Line(Palette.Hex(0x5b2d08).A(.75f), Math.Max(1, width * .18f)));
    }

    public static void Edge(SKCanvas c, SKRect r, float radius, float width) => Edge(c, d => Round(r.In(d), Math.Max(1, radius - d)), width);

    /// <summary>The sign of the house: a ruby held by two thorn leaves. `turn` is 0 at the upper left corner, 90 at the upper right.</summary>
    public static void Thorn(SKCanvas c, float x, float y, float size, float turn)
    {
        float d = size;
        var place = SKMatrix.CreateRotationDegrees(turn).PostConcat(SKMatrix.CreateTranslation(x, y));
        using var leaves = Svg($"M0,{-d * .9f} Q{d * 1.1f},{-d * 1.3f} {d * 2.5f},{-d * .75f} Q{d * 1.5f},{-d * .2f} {d * .5f},{d * .1f} " +
            $"L{d * .1f},{d * .5f} Q{-d * .2f},{d * 1.5f} {-d * .75f},{d * 2.5f} Q{-d * 1.3f},{d * 1.1f} {-d * .9f},0 Z").Map(place);
        Relief.Raised(c, leaves, Palette.GoldLight, Palette.Hex(0xb06a1a), Palette.GoldInk, d / 15, 3.4f);
        Ruby(c, x, y, d * .58f);
    }

    public static void Ruby(SKCanvas c, float x, float y, float radius)
    {
        using var round = Oval(x, y, radius, radius);
        c.Paint(round, Glow(x - radius * .34f, y - radius * .43f, radius * 1.35f, Palette.Hex(0xffd0d0), Palette.Hex(0xe82444), Palette.Hex(0x5a0416)));
        c.Paint(round, Line(Palette.GoldInk, radius * .3f));
        using var shine = Oval(x - radius * .3f, y - radius * .42f, radius * .26f, radius * .18f);
        c.Paint(shine, Fill(SKColors.White.A(.85f)));
    }
}
