namespace Thornvale.Content.Pictures;

/// <summary>
/// Most pieces of the interface: a box or polygon with a painted ground and one or more edges. It is built from below: shadow or halo,
/// ground, gloss, shade, rim, line, gold.
/// </summary>
public sealed class Plate : Picture
{
    public float Radius { get; set; } = 16;

    /// <summary>0 for a box with round corners, else a polygon around the middle.</summary>
    public int Sides { get; set; }
    public float Turn { get; set; }

    /// <summary>Colours from top to bottom; none leaves the middle open.</summary>
    public SKColor[] Ground { get; set; } = [];

    /// <summary>Gives the ground when no colours are named.</summary>
    public Tone? Tone { get; set; }

    /// <summary>The ground changes along the diagonal.</summary>
    public bool Slant { get; set; }

    /// <summary>Ink along the inner edge, from 0 to 1: the ground lies deeper than its edge.</summary>
    public float Shade { get; set; }
    public float ShadeWidth { get; set; } = 20;

    /// <summary>Light on the upper half, from 0 to 1.</summary>
    public float Gloss { get; set; }

    /// <summary>Blur and strength of the shadow below.</summary>
    public float Shadow { get; set; }
    public float ShadowInk { get; set; } = .6f;

    /// <summary>Glows outwards: ready or chosen.</summary>
    public SKColor? Halo { get; set; }

    /// <summary>Ink around everything, `line` a coloured edge on it, `gold` a gilded one.</summary>
    public float Rim { get; set; }
    public SKColor RimColor { get; set; } = Palette.Ink;
    public SKColor[] Line { get; set; } = [];
    public float LineWidth { get; set; } = 3;
    public float Gold { get; set; }

    /// <summary>Lengths of dashes and gaps of the line.</summary>
    public float[]? Dash { get; set; }

    protected override int Spill => Math.Max(48, (int)(Shadow * 3.4f));

    protected override void Draw(SKCanvas c, SKRect r)
    {
        SKPath Outline(float inset) => Sides == 0
            ? Round(r.In(inset), Math.Max(1, Math.Min(Radius, r.Height / 2) - inset))
            : Ngon(r.MidX, r.MidY, r.Width / 2 - inset, Sides, Turn, Radius);
        using var shape = Outline(0);
        if (Ground.Length == 0 && Tone is { } tone) Ground = [Mix(tone.Light, tone.Mid, .5f), tone.Mid, tone.Dark];

        if (Shadow > 0) c.Moved(0, Shadow * .6f, () => c.Paint(shape, Fill(Palette.Ink.A(ShadowInk), Shadow)));
        if (Halo is { } halo)
        {
            using SKPath wide = Outline(-5), near = Outline(-7);
            c.Paint(wide, Ink.Line(halo, 26, 10));
            c.Paint(near, Ink.Line(halo.Up(.7f), 7));
        }
        if (Ground.Length > 0) DrawGround(c, r, shape);
        if (Rim > 0) c.Paint(shape, Ink.Line(RimColor, Rim));
        if (Line.Length > 0) DrawLine(c, r, shape);
        if (Gold > 0) Gilding.Edge(c, Outline, Gold);
    }

    void DrawGround(SKCanvas c, SKRect r, SKPath shape)
    {
        c.Paint(shape, Ground.Length == 1 ? Fill(Ground[0]) : Slant ? Ink.Slant(r, Ground) : Down(r, Ground));
        c.Inside(shape, () =>
        {
            if (Gloss > 0)
            {
                var upper = new SKRect(r.Left + 8, r.Top + 7, r.Right - 8, r.MidY - 2);
                c.Paint(upper, Math.Min(Radius, r.Height / 2) * .7f, Down(upper, SKColors.White.A(Gloss), SKColors.White.A(Gloss * .12f)));
            }
            if (Shade > 0) c.Paint(shape, Ink.Line(Palette.Ink.A(Shade), ShadeWidth, ShadeWidth * .55f));
        });
    }

    void DrawLine(SKCanvas c, SKRect r, SKPath shape)
    {
        using var line = Line.Length == 1 ? Ink.Line(Line[0], LineWidth) : Ink.Slant(r, Line).AsLine(LineWidth);
        if (Dash != null) line.PathEffect = SKPathEffect.CreateDash(Dash, 0);
        c.DrawPath(shape, line);
    }
}
