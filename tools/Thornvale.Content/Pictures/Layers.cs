namespace Thornvale.Content.Pictures;

/// <summary>Several pictures in one, the first one lowest. Each keeps its own size and stands `at` a distance from the middle.</summary>
public sealed class Layers : Picture
{
    public required Picture[] Of { get; set; }

    /// <summary>For a small one of the same.</summary>
    public float Scale { get; set; } = 1;

    /// <summary>The ground of a whole screen: it ends at its edges, and loses a little that nobody sees.</summary>
    public bool Ground { get; set; }

    protected override int Spill => Ground ? 0 : base.Spill;
    protected override bool Soft => Ground;

    protected override void Draw(SKCanvas c, SKRect r)
    {
        c.Save();
        c.Translate(r.MidX, r.MidY);
        c.Scale(Scale);
        foreach (var p in Of)
            for (int i = 0; i < p.At.Length; i += 2) p.DrawAt(c, Box(p.At[i] - p.Size[0] / 2, p.At[i + 1] - p.Size[^1] / 2, p.Size[0], p.Size[^1]));
        c.Restore();
    }
}
