namespace Thornvale.Content.Pictures;

/// <summary>The sun or moon of a place: a wide glow, rays, and perhaps a painted disc.</summary>
public sealed class Lamp
{
    public SKColor Color { get; set; } = Palette.Hex(0xfff0b0);

    /// <summary>In parts of the picture.</summary>
    public float X { get; set; } = .5f;
    public float Y { get; set; } = .26f;
    public bool Rays { get; set; } = true;
    public float Strength { get; set; } = .95f;

    /// <summary>Radius of the disc; 0 for a glow alone.</summary>
    public float Disc { get; set; }

    /// <summary>A crescent in place of the full disc.</summary>
    public bool Crescent { get; set; }

    public void Draw(SKCanvas c, SKRect r)
    {
        float x = X * r.Width, y = Y * r.Height;
        c.Paint(r, 0, Glow(x, y, r.Height * .75f, Color.A(Strength), Color.A(Strength * .37f), Color.A(0)));
        for (int i = 0; Rays && i < 16; i++)
        {
            float a = i * 22.5f + 5;
            using var ray = Ray(x, y, a - 4, a + 4, r.Width);
            c.Paint(ray, Glow(x, y, r.Height * .75f, Color.A(Strength * .36f), Color.A(0)));
        }
        if (Disc <= 0) return;
        using var full = Oval(x, y, Disc, Disc);
        using var bite = Oval(x + Disc * .5f, y - Disc * .2f, Disc * .86f, Disc * .86f);
        using var disc = Crescent ? full.Without(bite) : new SKPath(full);
        c.DrawLine(x, 0, x, y - Disc, Line(Color.A(.4f), 2));
        Carving.Board(c, disc, Tone.Of(Color).Lighter(.3f), 5, y - Disc, y + Disc * 1.6f);
    }
}
