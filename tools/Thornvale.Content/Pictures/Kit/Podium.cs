namespace Thornvale.Content.Pictures;

/// <summary>Round steps on which a figure is shown. Its feet stand on the pivot.</summary>
public sealed class Podium : Picture
{
    public int Steps { get; set; } = 3;

    protected override void Draw(SKCanvas c, SKRect r)
    {
        float widest = r.Width / 2, step = 34, high = 46;
        for (int i = Steps - 1; i >= 0; i--)
        {
            float w = widest - (Steps - 1 - i) * 62, y = r.Top + high + i * step;
            using SKPath top = Oval(r.MidX, y, w, high), foot = Oval(r.MidX, y + 30, w, high), middle = Round(new(r.MidX - w, y, r.MidX + w, y + 30), 0);
            using SKPath part = top.Union(middle), all = part.Union(foot);
            c.Moved(0, 5, () => c.Paint(all, Fill(Palette.Ink.A(.5f), 6)));
            c.Paint(all, Line(Palette.Ink, 9));
            c.Paint(all, Slant(all.Bounds, Palette.Hex(0x9a88d8), Palette.Hex(0x5a46a4), Palette.Hex(0x271a52)));
            c.Paint(top, Slant(top.Bounds, Palette.Hex(0xcfc0ff), Palette.Hex(0x7460c0), Palette.Hex(0x43338a)));
            using var edge = Oval(r.MidX, y, w - 6, high - 5);
            c.Paint(edge, Gilding.Paint(edge.Bounds).AsLine(4));
        }
    }
}
