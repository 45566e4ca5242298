namespace Thornvale.Content.Pictures;

/// <summary>Several pictures in one, the first one lowest. Each keeps its own size and stands `at` a distance from the middle.</summary>
public sealed class Layers : Picture
{
    public required Picture[] Of { get; set; }

    protected override void Draw(SKCanvas c, SKRect r)
    {
        foreach (var p in Of) p.DrawAt(c, Box(r.MidX + p.At[0] - p.Size[0] / 2, r.MidY + p.At[1] - p.Size[^1] / 2, p.Size[0], p.Size[^1]));
    }
}
