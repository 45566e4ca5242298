using SkiaSharp;
using Thornvale.Content.Drawing;

namespace Thornvale.Content.Pictures;

/// <summary>An icon as a painted wooden piece that reads on any ground.</summary>
public sealed class Item : Picture
{
    public required string Icon { get; set; }
    public Tone Tone { get; set; } = Tones.Gold;

    protected override void Draw(SKCanvas c, SKRect r) => Relief.Item(c, Icon, r.MidX, r.MidY, r.Width * .9f, Tone);
}
