namespace Thornvale.Content.Pictures;

/// <summary>Soft light without an outline: round glows, rays, orbs, beams and trails. White ones are meant to be tinted.</summary>
public sealed class Light : Picture
{
    /// <summary>glow, rays, orb, beam, cone, trail, ring, band, veil or shadow.</summary>
    public required string Of { get; set; }
    public Tone Tone { get; set; } = new(SKColors.White, SKColors.White, SKColors.White);

    protected override void Draw(SKCanvas c, SKRect r)
    {
        float x = r.MidX, y = r.MidY, radius = r.Width / 2;
        switch (Of)
        {
            case "glow":
                c.Paint(r, 0, Glow(x, y, radius, Tone.Light.A(1), Tone.Mid.A(.42f), Tone.Mid.A(.1f), Tone.Mid.A(0)));
                break;
            case "rays":
                for (int i = 0; i < 12; i++)
                {
                    float a = 30 * i, w = i % 2 == 0 ? 7 : 4;
                    using var ray = Ray(x, y, a - w, a + w, radius);
                    c.Paint(ray, Glow(x, y, radius, Tone.Light.A(.9f), Tone.Mid.A(.5f), Tone.Mid.A(0)));
                }
                break;
            case "orb":
                c.Paint(r, 0, Glow(x, y, radius, Tone.Mid.A(.85f), Tone.Mid.A(.35f), Tone.Mid.A(0)));
                using (var core = Oval(x, y, radius * .5f, radius * .5f))
                {
                    c.Paint(core, Line(Tone.Dark.A(.8f), radius * .08f));
                    c.Paint(core, Glow(x - radius * .12f, y - radius * .16f, radius * .62f, SKColors.White, Tone.Light, Tone.Mid));
                }
                break;
            case "beam":
                c.Paint(r, 0, Down(r, Tone.Mid.A(0), Tone.Mid.A(.7f), Tone.Light, SKColors.White, Tone.Light, Tone.Mid.A(.7f), Tone.Mid.A(0)));
                break;
            case "cone": // a lamp high above, and its pool on the floor
                float pool = r.Width * .13f, floor = r.Bottom - pool;
                using (var cone = Svg($"M{x - 24},{r.Top} L{x + 24},{r.Top} L{r.Right},{floor} Q{r.Right},{r.Bottom} {x},{r.Bottom} Q{r.Left},{r.Bottom} {r.Left},{floor} Z"))
                    c.Paint(cone, Down(r, Tone.Light.A(0), Tone.Light.A(.38f), Tone.Mid.A(.2f)));
                break;
            case "trail":
                float round = r.Height / 2, head = r.Right - round;
                using (var tail = Svg($"M{r.Left},{y} Q{x},{r.Top} {head},{r.Top} A{round},{round} 0 0 1 {head},{r.Bottom} Q{x},{r.Bottom} {r.Left},{y} Z"))
                    c.Paint(tail, Across(r, Tone.Mid.A(0), Tone.Mid.A(.6f), Tone.Light));
                break;
            case "ring":
                using (var ring = Oval(x, y, radius - 8, r.Height / 2 - 8))
                {
                    c.Paint(ring, Fill(Tone.Mid.A(.2f)));
                    c.Paint(ring, Line(Tone.Dark.A(.75f), 14, 4));
                    c.Paint(ring, Line(Tone.Mid, 8, 1));
                    c.Paint(ring, Line(Tone.Light.Up(.5f), 4));
                }
                break;
            case "band": // across the whole screen, fading at both ends
                using (var ends = SKShader.CreateLinearGradient(new(r.Left, 0), new(r.Right, 0),
                    [SKColors.White.A(0), SKColors.White, SKColors.White, SKColors.White.A(0)], [0, .3f, .7f, 1], SKShaderTileMode.Clamp))
                using (var layer = new SKPaint())
                {
                    c.SaveLayer(layer);
                    c.Paint(r, 0, Down(r, Tone.Mid.A(.94f), Tone.Dark.A(.94f)));
                    foreach (float edge in (float[])[r.Top + 3, r.Bottom - 3]) c.Paint(Box(r.Left, edge - 2.5f, r.Width, 5), 0, Fill(Palette.Gold));
                    c.Paint(r, 0, new SKPaint { Shader = ends, BlendMode = SKBlendMode.DstIn });
                    c.Restore();
                }
                break;
            case "veil": // a sheet without edges
                c.Paint(r.In(radius * .3f), 0, Fill(Tone.Mid, radius * .15f));
                break;
            case "shadow":
                using (var oval = Oval(x, y, radius * .84f, r.Height * .36f)) c.Paint(oval, Fill(Palette.Ink.A(.5f), r.Height * .1f));
                break;
            default: throw new ContentException($"no light is '{Of}'; there are glow, rays, orb, beam, trail, ring, band, veil, shadow");
        }
    }
}
