namespace Thornvale.Content.Pictures;

/// <summary>A blow lands: a jagged flash that opens from its middle, and splinters.</summary>
public sealed class Hit : Effect
{
    public int Rays { get; set; } = 11;

    protected override void Draw(SKCanvas c, float x, float y, float radius, float t)
    {
        float grow = Out(Math.Min(1, t * 1.6f + .25f)), fade = Fade(t, .5f);
        using (var glow = Oval(x, y, radius * grow, radius * grow))
            c.Paint(glow, Glow(x, y, radius * grow, Tone.Light.A(.8f * fade), Tone.Mid.A(.4f * fade), Tone.Mid.A(0)));
        var random = new Random(3);
        var points = new float[Rays * 4];
        for (int i = 0; i < Rays * 2; i++)
        {
            float reach = i % 2 == 0 ? radius * grow * (.72f + random.NextSingle() * .25f) : radius * grow * (.2f + .3f * t);
            (points[i * 2], points[i * 2 + 1]) = Polar(x, y, 360f * i / (Rays * 2) - 8, reach);
        }
        using SKPath star = Poly(2, points), hole = Oval(x, y, radius * (1.5f * t - .3f), radius * (1.5f * t - .3f));
        using var flash = t < .25f ? new SKPath(star) : star.Without(hole);
        if (t < .8f)
        {
            c.Paint(flash, Line(Tone.Dark.Down(.3f).A(fade), radius * .07f));
            c.Paint(flash, Glow(x, y, radius * grow, SKColors.White.A(fade), Tone.Light.Up(.4f).A(fade), Tone.Mid.A(fade)));
        }
        for (int i = 0; i < 9; i++)
        {
            float a = 40 * i + random.Next(30);
            var (px, py) = Polar(x, y, a, radius * (.25f + .75f * Out(t)));
            using var splinter = Ngon(px, py, radius * .09f * (1.2f - t), 3, a, 2);
            c.Paint(splinter, Line(Tone.Dark.Down(.3f).A(fade), radius * .03f));
            c.Paint(splinter, Fill(Tone.Light.A(fade)));
        }
    }
}
