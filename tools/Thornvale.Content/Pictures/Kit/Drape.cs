namespace Thornvale.Content.Pictures;

/// <summary>The cloth that hangs before a stage, in folds, under a ruby border with gold braid. It repeats at its width.</summary>
public sealed class Drape : Picture
{
    const int Folds = 3, Scallops = 2;
    const float Hem = 46;

    protected override int Spill => 0;

    protected override void Draw(SKCanvas c, SKRect r)
    {
        c.Paint(r, 0, Down(r, Palette.Hex(0x33215f), Palette.Hex(0x24164a), Palette.Night));
        float width = r.Width / Folds;
        for (int i = 0; i < Folds; i++)
        {
            var fold = Box(r.Left + i * width, r.Top, width, r.Height);
            c.Paint(fold, 0, Across(fold, Palette.Ink.A(.5f), Palette.Ink.A(0), Palette.PanelLit.A(.16f), Palette.Ink.A(0), Palette.Ink.A(.5f)));
        }
        DrawBorder(c, r);
        c.Paint(r, 0, Down(Box(r.Left, r.Top, r.Width, 130), Palette.Ink.A(.55f), Palette.Ink.A(0)));
    }

    static void DrawBorder(SKCanvas c, SKRect r)
    {
        float width = r.Width / Scallops;
        for (int i = 0; i < Scallops; i++)
        {
            float x = r.Left + i * width;
            using var cloth = Svg($"M{x},{r.Top - 20} L{x},{r.Top + Hem * .45f} Q{x + width / 2},{r.Top + Hem * 1.5f} {x + width},{r.Top + Hem * .45f} " +
                $"L{x + width},{r.Top - 20} Z");
            c.Moved(0, 7, () => c.Paint(cloth, Fill(Palette.Ink.A(.6f), 6)));
            c.Paint(cloth, Down(cloth.Bounds, Palette.RibbonDark, Palette.Ribbon, Palette.RibbonDark));
            c.Paint(cloth, Line(Palette.GoldInk, 9));
            c.Paint(cloth, Gilding.Paint(cloth.Bounds).AsLine(5));
        }
        for (int i = 0; i <= Scallops; i++) DrawTassel(c, r.Left + i * width, r.Top + Hem * .45f);
    }

    static void DrawTassel(SKCanvas c, float x, float y)
    {
        using var threads = Svg($"M{x - 5},{y} L{x + 5},{y} L{x + 9},{y + 34} L{x - 9},{y + 34} Z");
        Relief.Raised(c, threads, Palette.GoldLight, Palette.Hex(0xb06a1a), Palette.GoldInk, .6f, 4);
        Gilding.Ruby(c, x, y, 8);
    }
}
