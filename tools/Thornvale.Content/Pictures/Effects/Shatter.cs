namespace Thornvale.Content.Pictures;

/// <summary>A stone of the board breaks: a flash, and its splinters fly apart, turn and fall.</summary>
public sealed class Shatter : Effect
{
    protected override void Draw(SKCanvas c, float x, float y, float radius, float t)
    {
        float way = Out(t), fade = Fade(t, .5f);
        if (t < .5f)
        {
            float flash = radius * (.5f + way * .5f);
            using var glow = Oval(x, y, flash, flash);
            c.Paint(glow, Glow(x, y, flash, SKColors.White.A(1 - 2 * t), Tone.Light.A(.8f - 1.6f * t), Tone.Mid.A(0)));
        }
        var random = new Random(7);
        for (int i = 0; i < 14; i++)
        {
            bool outer = i % 2 == 0;
            float a = 360f / 14 * i + random.Next(16), size = radius * (outer ? .2f : .14f) * (.8f + .5f * random.NextSingle()) * (1.1f - .55f * t);
            var (px, py) = Polar(x, y, a, radius * (outer ? .22f + .72f * way : .1f + .5f * way));
            py += radius * .35f * t * t;
            using var splinter = Poly(1, px - size, py + size * .5f, px - size * .1f, py - size, px + size, py - size * .1f, px + size * .2f, py + size * .8f);
            using var turned = splinter.Map(SKMatrix.CreateRotationDegrees(a + way * (outer ? 200 : -260), px, py));
            c.Paint(turned, Line(Tone.Dark.Down(.4f).A(fade), radius * .045f));
            c.Paint(turned, Slant(turned.Bounds, Tone.Light.A(fade), Tone.Mid.A(fade), Mix(Tone.Mid, Tone.Dark, .6f).A(fade)));
        }
    }
}
