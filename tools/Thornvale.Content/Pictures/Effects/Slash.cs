namespace Thornvale.Content.Pictures;

/// <summary>A blade's cut: a crescent that runs from the upper left to the lower right and thins out.</summary>
public sealed class Slash : Effect
{
    protected override void Draw(SKCanvas c, float x, float y, float radius, float t)
    {
        float head = Out(Math.Min(1, t * 1.5f + .2f)), tail = Math.Max(0, t * 1.25f - .35f), fade = Fade(t, .55f);
        const int steps = 14;
        var points = new float[steps * 4];
        for (int i = 0; i < steps; i++)
        {
            float k = tail + (head - tail) * i / (steps - 1), a = 205 + 190 * k,
                thick = MathF.Sin(MathF.PI * i / (steps - 1)) * radius * .17f * (1.1f - .6f * t);
            (points[i * 2], points[i * 2 + 1]) = Polar(x, y + radius * .1f, a, radius * .86f + thick * .4f);
            int back = steps * 2 - 1 - i;
            (points[back * 2], points[back * 2 + 1]) = Polar(x, y + radius * .1f, a, radius * .86f - thick * 1.6f);
        }
        using var cut = Poly(1, points);
        var flat = SKMatrix.CreateScale(1, .55f, x, y).PostConcat(SKMatrix.CreateRotationDegrees(38, x, y));
        using var blade = cut.Map(flat);
        c.Paint(blade, Line(Tone.Mid.A(.7f * fade), radius * .16f, radius * .06f));
        c.Paint(blade, Line(Tone.Dark.Down(.2f).A(fade), radius * .06f));
        c.Paint(blade, Slant(blade.Bounds, Tone.Light.A(fade), SKColors.White.A(fade), SKColors.White.A(fade)));
    }
}
