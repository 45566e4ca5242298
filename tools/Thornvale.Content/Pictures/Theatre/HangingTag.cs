namespace Thornvale.Content.Pictures;

/// <summary>A tag of paper or foil: "tag" hangs by a hole at its upper end, "burst" is a sticker with many points.</summary>
public sealed class HangingTag : Picture
{
    public string Of { get; set; } = "tag";
    public Tone Tone { get; set; } = Tone.Of(0xfff8e4, 0xf6dfb4, 0xa87c4c);
    protected override int Spill => 60;

    protected override void Draw(SKCanvas c, SKRect r)
    {
        using var shape = Of == "burst" ? Burst(r) : Tag(r);
        c.Moved(0, 9, () => c.Paint(shape, Fill(Palette.Ink.A(.62f), 9)));
        c.Paint(shape, Line(Palette.GoldInk, 11));
        c.Paint(shape, Line(Palette.CutEdge, 5));
        c.Paint(shape, Lamp(r, Tone.Light, Tone.Mid, Tone.Dark));
        c.Inside(shape, () =>
        {
            Carving.WoodGrain(c, r, .25f);
            c.Moved(1.5f, 2.5f, () => c.Paint(shape, Line(SKColors.White.A(.85f), 5, 1)));
        });
        if (Of == "burst")
        {
            using var ring = Oval(r.MidX, r.MidY, r.Width * .36f, r.Height * .36f);
            c.Paint(ring, Line(Tone.Dark.A(.55f), 3));
            return;
        }
        using var eye = Oval(r.MidX, r.Top + 34, 17, 17);
        c.Paint(eye, Line(Palette.GoldInk, 11));
        c.Paint(eye, Gilding.Paint(eye.Bounds).AsLine(7));
        c.Paint(eye, Fill(Palette.Ink));
    }

    static SKPath Tag(SKRect r) =>
        Poly(16, r.Left, r.Top + 58, r.Left + r.Width * .24f, r.Top, r.Right - r.Width * .24f, r.Top, r.Right, r.Top + 58, r.Right, r.Bottom, r.Left, r.Bottom);

    static SKPath Burst(SKRect r)
    {
        const int points = 16;
        var xy = new float[points * 4];
        for (int i = 0; i < points * 2; i++)
            (xy[i * 2], xy[i * 2 + 1]) = Polar(r.MidX, r.MidY, i * 180f / points, r.Width / 2 * (i % 2 == 0 ? 1 : .84f));
        return Poly(9, xy);
    }
}
