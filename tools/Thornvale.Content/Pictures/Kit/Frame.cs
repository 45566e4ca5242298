namespace Thornvale.Content.Pictures;

/// <summary>The frame of a card or slot in the colour of its rarity, with or without the ground inside.</summary>
public sealed class Frame : Picture
{
    public required Tone Tone { get; set; }
    public float Radius { get; set; } = 16;
    public float Width { get; set; } = 7;
    public bool Ground { get; set; }
    public float Shadow { get; set; }

    protected override void Draw(SKCanvas c, SKRect r)
    {
        using var shape = Round(r, Radius);
        if (Shadow > 0) c.Moved(0, Shadow * .6f, () => c.Paint(shape, Fill(Palette.Ink.A(.7f), Shadow)));
        if (Ground)
        {
            c.Paint(shape, Slant(r, Mix(Tone.Mid, Tone.Light, .25f), Mix(Tone.Mid, Tone.Dark, .5f), Mix(Tone.Dark, Palette.Ink, .3f)));
            c.Inside(shape, () =>
            {
                c.Paint(shape, Ink.Glow(r.MidX, r.MidY, r.Width * .6f, Tone.Light.A(.45f), Tone.Light.A(0)));
                c.Paint(shape, Line(Palette.Ink.A(.6f), 10, 6));
            });
        }
        c.Paint(shape, Line(Palette.Ink, Width + 4));
        c.Paint(shape, Slant(r, Tone.Light.Up(.4f), Tone.Mid, Tone.Light, Mix(Tone.Mid, Tone.Dark, .35f)).AsLine(Width));
        using var light = Round(r.In(-Width * .3f), Radius + Width * .3f);
        c.Paint(light, Slant(r, SKColors.White.A(.8f), SKColors.White.A(.2f)).AsLine(1.4f));
    }
}
