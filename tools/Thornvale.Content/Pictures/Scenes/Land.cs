using SkiaSharp;
using Thornvale.Content.Drawing;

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
    public Stand[] Props { get; set; } = [];
    public Scatter[] Ground { get; set; } = [];

    public void Draw(SKCanvas c, SKRect r, Random random)
    {
        using var shape = Skyline.Cut(Shape, r.Width, Y, High, r.Height, random);
        foreach (var stand in Props.Where(p => p.Behind)) stand.Draw(c, r, Y, random);
        Carving.Board(c, shape, Tone, Edge, Y - High, Y + Depth);
        c.Inside(shape, () =>
        {
            foreach (var scatter in Ground) scatter.Draw(c, r, Y, Math.Min(r.Height, Y + Depth), Tone, random);
        });
        foreach (var stand in Props.Where(p => !p.Behind)) stand.Draw(c, r, Y, random);
    }
}
