namespace Thornvale.Content.Pictures;

/// <summary>The ground behind a portrait: rays and a glow on the tile colour, with a dark foot for the name.</summary>
public sealed class Rays : Picture
{
    protected override bool Soft => true;

    public required Tone Tone { get; set; }
    public float Radius { get; set; } = 16;

    /// <summary>The dark foot, as a part of the height.</summary>
    public float Foot { get; set; }

    protected override void Draw(SKCanvas c, SKRect r)
    {
        using var shape = Round(r, Radius);
        float x = r.MidX, y = r.Top + r.Height * .4f;
        c.Inside(shape, () =>
        {
            c.Paint(r, 0, Down(r, Mix(Tone.Dark, Tone.Mid, .35f), Mix(Tone.Mid, Tone.Light, .12f), Mix(Tone.Dark, Palette.Ink, .2f)));
            for (int i = 0; i < 14; i++)
            {
                float a = i * 360f / 14, w = i % 2 == 0 ? 8 : 5;
                using var ray = Ray(x, y, a - w, a + w, r.Height * 1.5f);
                c.Paint(ray, Glow(x, y, r.Height * .9f, Tone.Light.A(.42f), Tone.Light.A(0)));
            }
            c.Paint(r, 0, Glow(x, y, r.Width * .75f, Tone.Light.Up(.3f).A(.75f), Tone.Light.A(0)));
            if (Foot <= 0) return;
            var foot = new SKRect(r.Left, r.Bottom - r.Height * Foot, r.Right, r.Bottom);
            var dark = Mix(Tone.Dark, Palette.Ink, .5f);
            c.Paint(foot, 0, Down(foot, dark.A(0), dark.A(.92f)));
        });
    }
}
