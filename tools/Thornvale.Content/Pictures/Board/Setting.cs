namespace Thornvale.Content.Pictures;

/// <summary>The gold that holds a combo stone. Each power adds to it: a ring, four claws, four rubies, and at last a sun of rays.</summary>
static class Setting
{
    public static void Draw(SKCanvas c, float x, float y, float radius, int power, Tone tone)
    {
        float s = radius / 32, ring = radius * .98f;
        using (var glow = Oval(x, y, radius, radius)) c.Paint(glow, Fill(tone.Light.A(.8f), 6 * s));
        if (power >= 4) Spikes(c, x, y, ring + 2 * s, 16, 4 * s, s);
        if (power >= 2)
            for (int i = 0; i < 4; i++)
            {
                var (px, py) = Polar(x, y, 45 + 90 * i, ring);
                using var claw = Ngon(px, py, 7.5f * s, 4, 0, 1.5f * s);
                Relief.Raised(c, claw, Palette.GoldLight, Palette.Hex(0xb06a1a), Palette.GoldInk, .8f * s, 3);
            }
        Gilding.Edge(c, d => Oval(x, y, ring - 2 * s - d, ring - 2 * s - d), 4.5f * s);
        using (var bed = Oval(x, y, ring - 4 * s, ring - 4 * s)) c.Paint(bed, Glow(x, y, ring, tone.Light, tone.Light.Up(.5f), tone.Mid));
        if (power >= 3)
            for (int i = 0; i < 4; i++)
            {
                var (px, py) = Polar(x, y, 45 + 90 * i, ring);
                Gilding.Ruby(c, px, py, 3.4f * s);
            }
    }

    static void Spikes(SKCanvas c, float x, float y, float radius, int count, float length, float s)
    {
        for (int i = 0; i < count; i++)
        {
            float a = 360f / count * (i + .5f);
            SKPoint tip = Point(Polar(x, y, a, radius + length)), left = Point(Polar(x, y, a - 7, radius - 3 * s)),
                right = Point(Polar(x, y, a + 7, radius - 3 * s));
            using var ray = Poly(s, tip.X, tip.Y, right.X, right.Y, left.X, left.Y);
            Relief.Raised(c, ray, Palette.GoldLight, Palette.Hex(0xd8992f), Palette.GoldInk, .6f * s, 3);
        }
    }

    static SKPoint Point((float X, float Y) p) => new(p.X, p.Y);
}
