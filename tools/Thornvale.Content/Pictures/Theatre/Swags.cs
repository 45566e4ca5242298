namespace Thornvale.Content.Pictures;

/// <summary>The cloth that hangs above the stage, in a row of arcs with a tassel between them.</summary>
public sealed class Swags : Picture
{
    const int Shades = 22;

    public Tone Tone { get; set; } = Portiere.Ruby;
    public int Count { get; set; } = 5;

    protected override void Draw(SKCanvas c, SKRect r)
    {
        float width = r.Width / Count, band = r.Height * .2f;
        for (var i = 0; i < Count; i++) DrawSwag(c, r, r.Left + i * width - 8, width + 16, band);
        for (var i = 0; i <= Count; i++) Tassel.Draw(c, r.Left + i * width, r.Top + band * .7f, 1.05f);
    }

    void DrawSwag(SKCanvas c, SKRect r, float left, float width, float band)
    {
        float right = left + width, depth = (r.Height - band) * 1.25f;
        SKPath Sag(float part) => Svg($"M{left},{r.Top} L{left},{r.Top + band} C{left + width * .16f},{r.Top + band + depth * part} " +
            $"{right - width * .16f},{r.Top + band + depth * part} {right},{r.Top + band} L{right},{r.Top} Z");
        using var whole = Sag(1);
        c.Moved(0, 10, () => c.Paint(whole, Fill(Palette.Ink.A(.6f), 12)));
        c.Paint(whole, Line(Palette.GoldInk, 10));
        for (var i = Shades; i >= 0; i--)
        {
            var part = i / (float)Shades;
            using var fold = Sag(part);
            c.Paint(fold, Fill(Mix(Mix(Tone.Dark, Tone.Mid, .3f), Mix(Tone.Mid, Tone.Light, .42f), MathF.Sin(part * MathF.PI * 9) * .5f + .5f)));
        }
        c.Inside(whole, () =>
        {
            Cloth.Draw(c, whole.Bounds, .3f);
            c.Paint(whole.Bounds, 0, Across(whole.Bounds, Palette.Ink.A(.5f), Palette.Ink.A(0), Palette.Ink.A(0), Palette.Ink.A(.5f)));
            c.Paint(whole.Bounds, 0, Down(whole.Bounds, Palette.Ink.A(.5f), Palette.Ink.A(0), Palette.Ink.A(0)));
            c.Paint(whole, Line(Palette.GoldInk, 40));
            c.Paint(whole, Gilding.Paint(whole.Bounds).AsLine(32));
        });
    }
}
