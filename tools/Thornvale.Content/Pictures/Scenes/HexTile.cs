namespace Thornvale.Content.Pictures;

/// <summary>
/// A hex of turned wood for the maps: a painted top with a pale sawn edge, and its thickness below. The size is that of the top;
/// what stands on it may reach over it.
/// </summary>
public sealed class HexTile : Picture
{
    /// <summary>The map is seen a little from the front.</summary>
    const float Tilt = .9f;

    protected override int Spill => 60;

    public required Tone Tone { get; set; }
    public float Thick { get; set; } = 20;
    public Scatter[] Ground { get; set; } = [];
    public Stand[] Props { get; set; } = [];

    /// <summary>The glowing edge of the chosen tile.</summary>
    public bool Chosen { get; set; }

    protected override void Draw(SKCanvas c, SKRect r)
    {
        float radius = r.Width / 2 / MathF.Cos(MathF.PI / 6);
        SKPath Hexagon(float inset, float down)
        {
            var xy = new float[12];
            for (int i = 0; i < 6; i++)
            {
                var (x, y) = Polar(0, 0, -90 + 60 * i, radius - inset);
                (xy[i * 2], xy[i * 2 + 1]) = (r.MidX + x, r.MidY + y * Tilt + down);
            }
            return Poly(16, xy);
        }
        using SKPath top = Hexagon(3, 0), foot = Hexagon(3, Thick), middle = Hexagon(3, Thick / 2);
        using SKPath part = top.Union(foot), all = part.Union(middle);
        if (Chosen) c.Paint(all, Line(Palette.Halo, 26, 11));
        c.Paint(all, Line(Palette.Ink, 8));
        c.Paint(all, Slant(all.TightBounds, Tones.Wood.Light, Tones.Wood.Mid, Tones.Wood.Dark));
        c.Inside(all, () => Carving.WoodGrain(c, all.Bounds, .8f));
        c.Paint(top, Slant(top.TightBounds, Tone.Light, Tone.Mid, Mix(Tone.Mid, Tone.Dark, .55f)));
        var random = new Random((int)(Tone.Mid.Red * 7 + Tone.Mid.Green * 3 + Props.Length));
        c.Inside(top, () =>
        {
            c.Moved(-2, -3, () => c.Paint(top, Line(Tone.Dark.A(.55f), 10, 5)));
            c.Save();
            c.Translate(r.Left, 0);
            foreach (var scatter in Ground) scatter.Draw(c, new(0, 0, r.Width, r.Bottom), r.Top, r.Bottom, Tone, random);
            c.Restore();
        });
        c.Paint(top, Line(Chosen ? Palette.HaloLine : Palette.CutEdge, Chosen ? 7 : 4));
        c.Save();
        c.Translate(r.Left, 0);
        foreach (var stand in Props) stand.Draw(c, r, r.MidY, random);
        c.Restore();
    }
}
