namespace Thornvale.Content.Pictures;

/// <summary>A board of flames. Several stand one behind the other.</summary>
public sealed class Flames : Picture
{
    public Tone Tone { get; set; } = Tones.Orange;

    /// <summary>Each tongue: where its tip is and where the valley after it, in parts of the size from the lower middle.</summary>
    public float[][] Tongues { get; set; } = [];
    protected override int Spill => 80;

    protected override void Draw(SKCanvas c, SKRect r)
    {
        float w = r.Width, h = r.Height, px = r.MidX - w * .4f, py = r.Bottom;
        var path = new System.Text.StringBuilder($"M{r.MidX},{r.Bottom} L{px},{py} ");
        foreach (var t in Tongues)
        {
            float tx = r.MidX + t[0] * w, ty = r.Bottom - t[1] * h, vx = r.MidX + t[2] * w, vy = r.Bottom - t[3] * h;
            path.Append($"C{px - w * .12f},{py + (ty - py) * .42f} {tx + w * .07f},{py + (ty - py) * .62f} {tx},{ty} ");
            path.Append($"C{tx + w * .05f},{ty + (vy - ty) * .3f} {vx + w * .09f},{ty + (vy - ty) * .5f} {vx},{vy} ");
            (px, py) = (vx, vy);
        }
        using var flame = Svg(path + "Z");
        c.Moved(0, 2, () => c.Paint(flame, Fill(Tone.Mid.A(.5f), 24)));
        c.Paint(flame, Line(Mix(Tone.Dark, Palette.Ink, .35f), 15));
        c.Paint(flame, Line(Mix(Palette.CutEdge, Tone.Light, .5f), 8));
        c.Paint(flame, Line(Mix(Tone.Dark, Tone.Mid, .3f), 3));
        c.Paint(flame, Down(r, Mix(Tone.Mid, Tone.Dark, .25f), Tone.Mid, Mix(Tone.Mid, Tone.Light, .7f)));
        c.Inside(flame, () =>
        {
            Carving.WoodGrain(c, r, .4f);
            c.Moved(1.4f, 2.2f, () => c.Paint(flame, Line(SKColors.White.A(.75f), 4, 1)));
        });
    }
}
