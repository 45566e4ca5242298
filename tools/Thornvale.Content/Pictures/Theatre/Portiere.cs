namespace Thornvale.Content.Pictures;

/// <summary>The heavy left curtain of the theatre, drawn aside and held by a cord.</summary>
public sealed class Portiere : Picture
{
    public static readonly Tone Ruby = Tone.Of(0xf0606c, 0xb8243f, 0x4a0620);
    /// <summary>Strips in each fold: it is a round pipe, dark, lit from the left, dark again.</summary>
    const int Strips = 14;

    public Tone Tone { get; set; } = Ruby;
    public int Folds { get; set; } = 7;
    /// <summary>Where the cord holds it, from 0 at the top to 1.</summary>
    public float Tie { get; set; } = .62f;
    /// <summary>How much of the width the cord leaves.</summary>
    public float Held { get; set; } = .34f;

    protected override void Draw(SKCanvas c, SKRect r)
    {
        using var whole = Svg(Edge(r, Folds) + $" L{r.Left},{r.Bottom} L{r.Left},{r.Top} Z");
        c.Moved(14, 6, () => c.Paint(whole, Fill(Palette.Ink.A(.6f), 18)));
        c.Paint(whole, Line(Palette.GoldInk, 12));
        c.Paint(whole, Fill(Tone.Mid));
        c.Inside(whole, () =>
        {
            for (var fold = 0; fold < Folds; fold++) DrawFold(c, r, fold);
            Cloth.Draw(c, r, .35f);
            c.Paint(r, 0, Down(r, Palette.Ink.A(.62f), Palette.Ink.A(0), Palette.Ink.A(0), Palette.Ink.A(.55f)));
            using var hem = Svg(Edge(r, Folds - .12f));
            c.Paint(hem, Gilding.Paint(r).AsLine(9));
        });
        using var outer = Svg(Edge(r, Folds));
        c.Paint(outer, Line(Palette.GoldInk, 4));
        DrawCord(c, r, r.Top + r.Height * Tie);
    }

    /// <summary>The line between two folds: from the top through the cord to the floor, or the way back.</summary>
    string Edge(SKRect r, float fold, bool back = false)
    {
        float part = fold / Folds, tie = r.Top + r.Height * Tie, below = r.Bottom - tie;
        float top = r.Left + r.Width * part, waist = r.Left + r.Width * Held * part, foot = r.Left + r.Width * Held * 1.55f * part;
        return back
            ? $"L{foot},{r.Bottom} C{foot},{r.Bottom - below * .6f} {waist},{tie + below * .34f} {waist},{tie} " +
                $"C{waist},{tie - r.Height * .2f} {top},{r.Top + r.Height * .34f} {top},{r.Top}"
            : $"M{top},{r.Top} C{top},{r.Top + r.Height * .34f} {waist},{tie - r.Height * .2f} {waist},{tie} " +
                $"C{waist},{tie + below * .34f} {foot},{r.Bottom - below * .6f} {foot},{r.Bottom}";
    }

    void DrawFold(SKCanvas c, SKRect r, int fold)
    {
        SKColor deep = Mix(Tone.Dark, Tone.Mid, .25f), lit = Mix(Tone.Mid, Tone.Light, .55f);
        using var clip = Svg(Edge(r, fold) + Edge(r, fold + 1, back: true) + " Z");
        c.Inside(clip, () =>
        {
            for (var i = 0; i < Strips; i++)
            {
                var across = i / (Strips - 1f);
                using var strip = Svg(Edge(r, fold + i / (float)Strips) + Edge(r, Math.Min(fold + (i + 1.6f) / Strips, fold + 1.1f), back: true) + " Z");
                c.Paint(strip, Fill(across < .34f ? Mix(deep, lit, across / .34f) : Mix(lit, Tone.Dark, (across - .34f) / .66f)));
            }
        });
    }

    void DrawCord(SKCanvas c, SKRect r, float y)
    {
        var width = r.Width * Held;
        var cord = Box(r.Left - 20, y - 17, width + 30, 34);
        c.Paint(cord.Move(0, 8), 17, Fill(Palette.Ink.A(.6f), 6));
        c.Paint(cord, 17, Line(Palette.GoldInk, 8));
        c.Paint(cord, 17, Down(cord, Palette.GoldLight, Palette.Gold, Palette.GoldDark));
        for (var x = cord.Left + 10; x < cord.Right - 6; x += 15)
        {
            using var twist = Svg($"M{x},{cord.Bottom - 3} Q{x + 4},{cord.MidY} {x + 14},{cord.Top + 3}");
            c.Paint(twist, Line(Palette.GoldDark.A(.8f), 3));
        }
        Tassel.Draw(c, r.Left + width + 2, y + 14, 1);
    }
}
