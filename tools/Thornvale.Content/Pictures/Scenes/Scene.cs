namespace Thornvale.Content.Pictures;

/// <summary>
/// A place as a toy theatre: a painted sky, a lamp for sun or moon, clouds on threads, and boards of land one behind the other,
/// each with what stands on it.
/// </summary>
public sealed class Scene : Picture
{
    protected override int Spill => 0;
    protected override bool Soft => true;

    /// <summary>From the top to the horizon.</summary>
    public required SKColor[] Sky { get; set; }
    public Lamp? Sun { get; set; }
    public int Stars { get; set; }

    /// <summary>Paint of the clouds; none for a clear sky.</summary>
    public Tone? Clouds { get; set; }
    public required Land[] Lands { get; set; }

    /// <summary>Flakes, embers or spores in the air.</summary>
    public SKColor? Motes { get; set; }
    public int Seed { get; set; } = 5;

    /// <summary>A small view of the middle of the place, for icons: how large a unit of the full picture is in it.</summary>
    public float Zoom { get; set; } = 1;
    public float Radius { get; set; }

    /// <summary>What the small views look at, in parts of the picture.</summary>
    public float[] Focus { get; set; } = [.5f, .45f];

    protected override void Draw(SKCanvas c, SKRect r)
    {
        if (Zoom == 1)
        {
            c.Moved(r.Left, r.Top, () => DrawPlace(c, Box(0, 0, r.Width, r.Height)));
            return;
        }
        using var frame = Round(r, Radius);
        c.Inside(frame, () =>
        {
            const float width = 1620, height = 900;
            c.Translate(Math.Clamp(r.MidX - width * Focus[0] * Zoom, r.Right - width * Zoom, r.Left),
                Math.Clamp(r.MidY - height * Focus[1] * Zoom, r.Bottom - height * Zoom, r.Top));
            c.Scale(Zoom);
            DrawPlace(c, Box(0, 0, width, height));
        });
    }

    void DrawPlace(SKCanvas c, SKRect r)
    {
        float horizon = Lands[0].Y;
        c.Paint(r, 0, Down(new(0, 0, r.Width, horizon), Sky));
        var random = new Random(Seed);
        for (int i = 0; i < Stars; i++)
        {
            float x = random.Next((int)r.Width), y = random.Next((int)horizon), size = 2 + random.NextSingle() * (i % 9 == 0 ? 14 : 5);
            using var star = Signs.Find("spark", x, y, size * 1.6f)!;
            c.Paint(star, Fill(SKColors.White.A(.35f + random.NextSingle() * .6f)));
        }
        Sun?.Draw(c, r);
        if (Clouds is { } clouds)
            foreach (var (x, y, s) in ((float, float, float)[])[(.1f, .46f, 1.05f), (.3f, .24f, .8f), (.42f, .62f, .55f), (.66f, .4f, .7f),
                (.79f, .2f, 1.1f), (.94f, .5f, .9f)])
                Cloud(c, x * r.Width, y * horizon, s, clouds);
        for (int i = 0; i < Lands.Length; i++) Lands[i].Draw(c, r, new Random(Seed * 31 + i * 7));
        if (Motes is { } motes)
            for (int i = 0; i < 70; i++)
            {
                using var mote = Oval(random.Next((int)r.Width), random.Next((int)r.Height), 2 + random.NextSingle() * 4, 2 + random.NextSingle() * 4);
                c.Paint(mote, Fill(motes.A(.25f + random.NextSingle() * .5f), i % 3));
            }
    }

    /// <summary>A cloud board, hung on two threads.</summary>
    static void Cloud(SKCanvas c, float x, float y, float s, Tone tone)
    {
        foreach (float side in (float[])[-38, 44]) c.DrawLine(x + side * s, 0, x + side * s, y, Line(tone.Light.A(.3f), 2));
        using SKPath foot = Oval(x, y, 92 * s, 24 * s), left = Oval(x - 30 * s, y - 20 * s, 40 * s, 30 * s),
            right = Oval(x + 26 * s, y - 26 * s, 46 * s, 36 * s);
        using SKPath lower = foot.Union(left), all = lower.Union(right);
        Carving.Board(c, all, tone, 4, y - 60 * s, y + 26 * s);
    }
}
