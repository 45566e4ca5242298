namespace Thornvale.Content.Pictures;

/// <summary>Signs that rise around a figure, or sink: healing, blessings and curses.</summary>
public sealed class Rise : Effect
{
    public required string Icon { get; set; }
    public bool Sink { get; set; }

    protected override void Draw(SKCanvas c, float x, float y, float radius, float t)
    {
        using (var ring = Oval(x, y + radius * .62f, radius * .8f, radius * .24f))
        {
            c.Paint(ring, Glow(x, y + radius * .62f, radius * .8f, Tone.Light.A(.7f * (1 - t)), Tone.Mid.A(0)));
            c.Paint(ring, Line(Tone.Light.A(.8f * (1 - t)), radius * .05f));
        }
        for (int i = 0; i < 7; i++)
        {
            float own = Math.Clamp(t * 1.5f - i % 4 * .16f, 0, 1), fade = MathF.Sin(MathF.PI * own);
            if (fade < .05f) continue;
            float px = x + radius * .78f * (i * 3 % 7 / 3f - 1), py = y + radius * (Sink ? -.7f + 1.3f * own : .6f - 1.3f * own);
            using var sign = Signs.At(Icon, px, py, radius * (.34f + .1f * (i % 3)));
            c.Paint(sign, Line(Tone.Dark.Down(.3f).A(fade), radius * .06f));
            c.Paint(sign, Down(sign.Bounds, Tone.Light.Up(.3f).A(fade), Tone.Mid.A(fade)));
        }
    }
}
