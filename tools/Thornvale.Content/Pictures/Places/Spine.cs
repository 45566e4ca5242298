namespace Thornvale.Content.Pictures;

/// <summary>The back of a book that lies on its side: a round back of leather with ribs and gold, between two covers.</summary>
public sealed class Spine : Picture
{
    const float Cover = 9;

    public required Tone Tone { get; set; }
    /// <summary>Where the ribs are, from either end.</summary>
    public float[] Ribs { get; set; } = [150];
    protected override int Spill => 40;

    protected override void Draw(SKCanvas c, SKRect r)
    {
        c.Paint(r.Move(0, 8), 16, Fill(Palette.Ink.A(.6f), 9));
        c.Paint(r, 16, Line(Palette.Ink, 15));
        c.Paint(r, 16, Line(Palette.CutEdge, 8));
        c.Paint(r, 16, Down(r, Mix(Tone.Mid, Tone.Dark, .5f), Tone.Dark));
        var back = new SKRect(r.Left + 8, r.Top + Cover, r.Right - 8, r.Bottom - Cover);
        c.Paint(back, 20, Down(back, Mix(Tone.Mid, Tone.Dark, .45f), Mix(Tone.Light, Tone.Mid, .62f), Tone.Mid, Mix(Tone.Mid, Tone.Dark, .7f)));
        using (var shape = Round(back, 20))
            c.Inside(shape, () =>
            {
                Cloth.Draw(c, back, .55f);
                foreach (float rib in Ribs)
                {
                    Rib(c, new(back.Left + rib - 11, back.Top, back.Left + rib + 11, back.Bottom));
                    Rib(c, new(back.Right - rib - 11, back.Top, back.Right - rib + 11, back.Bottom));
                }
            });
        c.Paint(back, 20, Line(Mix(Tone.Dark, Palette.Ink, .6f), 3.4f));
    }

    void Rib(SKCanvas c, SKRect r)
    {
        c.Paint(new SKRect(r.Left - 3, r.Top, r.Right + 9, r.Bottom), 0, Fill(Palette.Ink.A(.35f), 4));
        c.Paint(r, 0, Across(r, Mix(Tone.Light, Tone.Mid, .35f), Tone.Mid, Mix(Tone.Mid, Tone.Dark, .6f)));
        foreach (float x in (float[])[r.Left - 7, r.Right + 3])
        {
            var line = new SKRect(x, r.Top, x + 4, r.Bottom);
            c.Paint(line, 0, Down(line, Palette.GoldDark, Palette.GoldLight, Palette.Gold, Palette.GoldDark));
        }
    }
}
