namespace Thornvale.Content.Pictures;

/// <summary>A gilded shell at the edge of the stage. Its lamp shines on the players, so that we see its back.</summary>
public sealed class Footlight : Picture
{
    protected override int Spill => 90;

    protected override void Draw(SKCanvas c, SKRect r)
    {
        float w = r.Width, x = r.MidX, y = r.Bottom;
        using var light = Oval(x, r.Top + 6, w * .95f, r.Height * 1.1f);
        c.Paint(light, Glow(x, r.Top + 10, w * .95f, Palette.Hex(0xfff2b0).A(.75f), Palette.Hex(0xffc84a).A(.28f), Palette.Hex(0xffc84a).A(0)));
        using var shell = Svg($"M{r.Left},{y} C{r.Left - 2},{r.Top + r.Height * .2f} {x - w * .2f},{r.Top} {x},{r.Top} " +
            $"C{x + w * .2f},{r.Top} {r.Right + 2},{r.Top + r.Height * .2f} {r.Right},{y} Z");
        c.Moved(0, 4, () => c.Paint(shell, Fill(Palette.Ink.A(.5f), 5)));
        c.Paint(shell, Line(Palette.GoldInk, 8));
        c.Paint(shell, Down(r, Palette.Hex(0xfff6c9), Palette.Hex(0xf0b83a), Palette.Hex(0x8a4a12)));
        c.Inside(shell, () =>
        {
            for (var i = -3; i <= 3; i++)
            {
                using var ridge = Svg($"M{x},{y + 6} Q{x + i * w * .12f},{r.MidY} {x + i * w * .17f},{r.Top - 4}");
                c.Paint(ridge, Line(Palette.GoldDark.A(.75f), 3.4f));
                c.Moved(1.8f, 0, () => c.Paint(ridge, Line(Palette.GoldLight.A(.7f), 1.6f)));
            }
            c.Moved(1, 2, () => c.Paint(shell, Line(SKColors.White.A(.8f), 3, 1)));
        });
    }
}
