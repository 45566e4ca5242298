namespace Thornvale.Content.Pictures;

/// <summary>One board of land with what stands on it.</summary>
public sealed class Land
{
    /// <summary>hills, dunes, peaks, cliffs, waves, walls, thorns or flat.</summary>
    public string Shape { get; set; } = "hills";

    /// <summary>The middle of its upper edge, and how far that moves up and down.</summary>
    public required float Y { get; set; }
    public float High { get; set; } = 20;
    public required Tone Tone { get; set; }
    public float Edge { get; set; } = 6;

    /// <summary>Where its paint is darkest; a board further in front covers the rest.</summary>
    public float Depth { get; set; } = 220;

    /// <summary>Without the look of planks, where a screen needs a calm ground.</summary>
    public bool Plain { get; set; }
    public Stand[] Props { get; set; } = [];
    public Scatter[] Ground { get; set; } = [];

    public void Draw(SKCanvas c, SKRect r, Random random)
    {
        using var shape = Skyline.Cut(Shape, r.Width, Y, High, r.Height, random);
        foreach (var stand in Props.Where(p => p.Behind)) stand.Draw(c, r, Y, random);
        Carving.Board(c, shape, Tone, Edge, Y - High, Y + Depth);
        c.Inside(shape, () =>
        {
            if (!Plain) Planks(c, r, Y - High, Math.Min(r.Height, Y + Depth));
            foreach (var scatter in Ground) scatter.Draw(c, r, Y, Math.Min(r.Height, Y + Depth), Tone, random);
        });
        foreach (var stand in Props.Where(p => !p.Behind)) stand.Draw(c, r, Y, random);
    }

    /// <summary>The board is painted wood: long grain, and joints where planks meet.</summary>
    void Planks(SKCanvas c, SKRect r, float top, float bottom)
    {
        using var noise = SKShader.CreatePerlinNoiseFractalNoise(.004f, .07f, 3, 9);
        using var grain = new SKPaint { Shader = noise, BlendMode = SKBlendMode.SoftLight, Color = SKColors.White.WithAlpha(90) };
        c.DrawRect(r.Left, top, r.Width, bottom - top, grain);
        for (float y = top + 74; y < bottom - 20; y += 74)
        {
            using var joint = Ink.Line(Tone.Dark.A(.22f), 2);
            using var light = Ink.Line(Tone.Light.A(.2f), 1.6f);
            c.DrawLine(r.Left, y, r.Right, y, joint);
            c.DrawLine(r.Left, y + 2, r.Right, y + 2, light);
        }
    }
}
