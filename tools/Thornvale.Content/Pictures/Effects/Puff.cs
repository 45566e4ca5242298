using SkiaSharp;
using Thornvale.Content.Drawing;
using static Thornvale.Content.Drawing.Ink;
using static Thornvale.Content.Drawing.Shapes;

namespace Thornvale.Content.Pictures;

/// <summary>Dust or smoke as little cloud boards that drift apart and shrink.</summary>
public sealed class Puff : Effect
{
    protected override void Draw(SKCanvas c, float x, float y, float radius, float t)
    {
        float fade = Fade(t, .5f);
        for (int i = 0; i < 8; i++)
        {
            var (px, py) = Polar(x, y, 45 * i + 12, radius * (.12f + .58f * Out(t)));
            float size = radius * (i % 2 == 0 ? .34f : .25f) * (t < .3f ? .6f + t * 1.4f : 1.25f - t * .85f);
            using var cloud = Oval(px, py - radius * .1f * t, size, size * .9f);
            c.Paint(cloud, Line(Tone.Dark.Down(.2f).A(.8f * fade), radius * .05f));
            c.Paint(cloud, Down(cloud.Bounds, Tone.Light.A(fade), Tone.Mid.A(fade)));
        }
    }
}
