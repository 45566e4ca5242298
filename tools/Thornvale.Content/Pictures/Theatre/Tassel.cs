namespace Thornvale.Content.Pictures;

/// <summary>The end of a gold cord.</summary>
static class Tassel
{
    public static void Draw(SKCanvas c, float x, float y, float size)
    {
        using var threads = Svg($"M{x - 11 * size},{y + 22 * size} Q{x - 19 * size},{y + 60 * size} {x - 20 * size},{y + 84 * size} " +
            $"L{x + 20 * size},{y + 84 * size} Q{x + 19 * size},{y + 60 * size} {x + 11 * size},{y + 22 * size} Z");
        c.Moved(2, 6, () => c.Paint(threads, Fill(Palette.Ink.A(.5f), 5)));
        c.Paint(threads, Line(Palette.GoldInk, 7 * size));
        c.Paint(threads, Down(threads.Bounds, Palette.GoldLight, Palette.Gold, Palette.GoldDark));
        for (var i = -2; i <= 2; i++)
        {
            using var thread = Svg($"M{x + i * 4 * size},{y + 26 * size} L{x + i * 7.4f * size},{y + 82 * size}");
            c.Paint(thread, Line(Palette.GoldDark.A(.7f), 2.4f * size));
        }
        using var knob = Oval(x, y + 12 * size, 15 * size, 14 * size);
        c.Paint(knob, Line(Palette.GoldInk, 7 * size));
        c.Paint(knob, Glow(x - 5 * size, y + 6 * size, 24 * size, Palette.GoldLight, Palette.Gold, Palette.GoldDark));
    }
}
