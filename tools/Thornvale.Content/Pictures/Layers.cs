namespace Thornvale.Content.Pictures;

/// <summary>Several pictures in one, the first one lowest. Each keeps its own size and stands `at` a distance from the middle.</summary>
public sealed class Layers : Picture
{
    public required Picture[] Of { get; set; }

    /// <summary>For a small one of the same.</summary>
    public float Scale { get; set; } = 1;

    protected override void Draw(SKCanvas c, SKRect r)
    {
        c.Save();
        c.Translate(r.MidX, r.MidY);
        c.Scale(Scale);
        foreach (var p in Of) p.DrawAt(c, Box(p.At[0] - p.Size[0] / 2, p.At[1] - p.Size[^1] / 2, p.Size[0], p.Size[^1]));
        c.Restore();
    }
}
