namespace Thornvale.Content.Pictures;

/// <summary>An old sail on a rope, lit by a fire at its foot: the screen of a shadow theatre.</summary>
public sealed class ShadowCloth : Picture
{
    public int Ties { get; set; } = 5;

    /// <summary>Where the shadows stand, from the top.</summary>
    public float Ground { get; set; } = .55f;
    protected override int Spill => 90;

    protected override void Draw(SKCanvas c, SKRect r)
    {
        float step = r.Width / (Ties - 1), sag = 46;
        var top = new System.Text.StringBuilder($"M{r.Left},{r.Top} ");
        for (int i = 1; i < Ties; i++)
            top.Append($"Q{r.Left + (i - .5f) * step},{r.Top + sag * 1.7f} {r.Left + i * step},{r.Top + (i == Ties - 1 ? 0 : 14)} ");
        using var cloth = Svg(top
            + $"Q{r.Right - 40},{r.MidY} {r.Right - 6},{r.Bottom} L{r.Left + 6},{r.Bottom} Q{r.Left + 40},{r.MidY} {r.Left},{r.Top} Z");
        using (var rope = Svg($"M{r.Left - 90},{r.Top - 50} Q{r.MidX},{r.Top + 34} {r.Right + 90},{r.Top - 50}"))
        {
            c.Paint(rope, Line(Palette.Ink, 15));
            c.Paint(rope, Line(Palette.Hex(0xc08a58), 8));
        }
        c.Moved(0, 12, () => c.Paint(cloth, Fill(Palette.Ink.A(.6f), 16)));
        c.Paint(cloth, Line(Palette.Ink, 15));
        c.Paint(cloth, Line(Palette.Hex(0xffd9a0), 7));
        float x = r.MidX, y = r.Top + r.Height * Ground;
        c.Paint(cloth, Glow(x, y, r.Width * .74f, Palette.Hex(0xfff2b8), Palette.Hex(0xffd070), Palette.Hex(0xf58c38), Palette.Hex(0xb04038), Palette.Hex(0x582050)));
        c.Inside(cloth, () =>
        {
            Cloth.Draw(c, r, .4f);
            for (int i = 0; i < Ties; i++) // folds fall from where it is tied
            {
                float tie = r.Left + i * step;
                for (int k = -2; k <= 2; k++)
                {
                    using var fold = Svg($"M{tie},{r.Top} Q{tie + k * 16},{r.Top + 120} {tie + k * 42},{r.Top + 250}");
                    c.Paint(fold, Line((k % 2 == 0 ? Palette.Hex(0x582050) : Palette.Hex(0xffd9a0)).A(.24f), 9, 5));
                }
            }
            using (var hill = Svg($"M{r.Left - 20},{y + 26} Q{r.Left + r.Width * .3f},{y - 18} {r.MidX},{y + 4} " +
                $"Q{r.Right - r.Width * .2f},{y + 24} {r.Right + 20},{y - 6} L{r.Right + 20},{r.Bottom + 20} L{r.Left - 20},{r.Bottom + 20} Z"))
                c.Paint(hill, Fill(Palette.Hex(0x3c1032), 2));
            Patch(c, r.Left + r.Width * .1f, r.Top + r.Height * .17f, 84, 8, 0x9c4c8c);
            Patch(c, r.Left + r.Width * .4f, r.Top + r.Height * .13f, 66, -12, 0x4c6cac);
        });
        for (int i = 0; i < Ties; i++)
        {
            using var ring = Oval(r.Left + i * step, r.Top + (i is 0 || i == Ties - 1 ? 4 : 16), 13, 13);
            c.Paint(ring, Line(Palette.GoldInk, 12));
            c.Paint(ring, Gilding.Paint(ring.Bounds).AsLine(6));
        }
    }

    static void Patch(SKCanvas c, float x, float y, float size, float turn, uint color)
    {
        c.Save();
        c.RotateDegrees(turn, x, y);
        var patch = Box(x - size / 2, y - size / 2, size, size * .9f);
        c.Paint(patch, 8, Fill(Palette.Hex(color).A(.55f)));
        using var thread = Line(Palette.Hex(0xffe8c0).A(.8f), 4);
        thread.PathEffect = SKPathEffect.CreateDash([11, 9], 0);
        c.DrawRoundRect(patch.In(7), 5, 5, thread);
        c.Restore();
    }
}
