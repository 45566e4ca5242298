namespace Thornvale.Content.Pictures;

/// <summary>Where a fire burns: logs in a ring of stones. The flames are boards of their own.</summary>
public sealed class Logs : Picture
{
    protected override int Spill => 80;

    protected override void Draw(SKCanvas c, SKRect r)
    {
        using (var ash = Oval(r.MidX, r.Bottom - 34, r.Width * .46f, 34)) c.Paint(ash, Fill(Palette.Ink.A(.75f), 8));
        foreach (var (turn, x) in ((float, float)[])[(-34, -.2f), (34, .2f), (-13, -.08f), (15, .1f)])
        {
            c.Save();
            c.RotateDegrees(turn, r.MidX + x * r.Width, r.Bottom - 84);
            var log = Box(r.MidX + x * r.Width - r.Width * .4f, r.Bottom - 110, r.Width * .8f, 52);
            Joinery.Plank(c, log, 24, Tones.Leather, edge: 5);
            foreach (float end in (float[])[log.Left + 16, log.Right - 16])
            {
                using SKPath cut = Oval(end, log.MidY, 17, 23), ring = Oval(end, log.MidY, 8, 11);
                c.Paint(cut, Line(Palette.Ink, 4));
                c.Paint(cut, Fill(Palette.Hex(0xf2c48a)));
                c.Paint(ring, Line(Palette.Hex(0x9a5a32), 3));
            }
            c.Restore();
        }
        var random = new Random(4);
        for (int i = 0; i <= 8; i++)
        {
            float a = MathF.PI * (i / 8f), x = r.MidX - MathF.Cos(a) * r.Width * .5f, y = r.Bottom - 30 + MathF.Sin(a) * 26;
            using var stone = Ngon(x, y, 34 + random.Next(11), 7, random.Next(60), 9);
            using var flat = stone.Map(SKMatrix.CreateScale(1, .74f, x, y));
            c.Paint(flat, Line(Palette.CutEdge.A(.7f), 11));
            Relief.Raised(c, flat, Palette.Hex(0xffd8a8), Palette.Hex(0x8c6c94), Palette.Ink, 1, 6);
        }
    }
}
