namespace Thornvale.Content.Drawing;

/// <summary>How a flat shape becomes a carved and painted piece.</summary>
public static class Relief
{
    /// <summary>
    /// A moulded piece: shadow, outline, gradient, lower shade, upper light.
    /// `scale` is 1 for a piece of about 64 units; `outline` is the width of the ink line; `second` paints a part of it in another tone.
    /// </summary>
    public static void Raised(SKCanvas c, SKPath p, SKColor top, SKColor bottom, SKColor ink, float scale, float outline = 3.5f, float shade = 1,
        (SKPath Part, Tone Tone)? second = null)
    {
        c.Moved(0, 2.4f * scale, () =>
        {
            var shadow = Line(ink.A(.66f), outline * scale, 2.2f * scale);
            shadow.Style = SKPaintStyle.StrokeAndFill;
            c.Paint(p, shadow);
        });
        c.Paint(p, Line(ink, outline * scale));
        c.Paint(p, Down(p.TightBounds, top, bottom));
        if (second is var (part, tone))
            c.Inside(part, () =>
                c.Paint(p, Down(SKRect.Intersect(p.TightBounds, part.Bounds), Mix(tone.Light, tone.Mid, .25f), tone.Mid, Mix(tone.Mid, tone.Dark, .15f))));
        c.Inside(p, () =>
        {
            c.Moved(-1.1f * scale, -1.4f * scale, () => c.Paint(p, Line(Mix(bottom, ink, .5f).A(.74f * shade), 2.6f * scale, 1.1f * scale)));
            c.Moved(.8f * scale, 1.2f * scale, () => c.Paint(p, Line(SKColors.White.A(.86f), 1.6f * scale, .6f * scale)));
        });
    }

    /// <summary>An icon as a coloured object that reads on any ground: its closed board in deep colour, the icon raised on it.</summary>
    public static void Item(SKCanvas c, string icon, float x, float y, float size, Tone tone, bool off = false, (SKPath Part, Tone Tone)? second = null)
    {
        var fit = Shapes.Fit(Icons.Shape(icon).TightBounds, x, y, size);
        using var board = Icons.Board(icon).Map(fit);
        using var shape = Icons.Shape(icon).Map(fit);
        Item(c, shape, board, size, off ? tone.Fade(.9f) : tone, second);
    }

    /// <summary>The same recipe for a shape with its board.</summary>
    public static void Item(SKCanvas c, SKPath shape, SKPath board, float size, Tone tone, (SKPath Part, Tone Tone)? second = null)
    {
        float s = size <= 128 ? size / 64 : 2 * MathF.Pow(size / 128, .55f); // large pieces keep slender outlines
        var ink = Mix(tone.Dark, Palette.Ink, .62f);
        c.Moved(0, 4 * s, () => c.Paint(board, Fill(Palette.Ink.A(.55f), 3 * s)));
        c.Paint(board, Line(ink, 6.5f * s));
        c.Paint(board, Fill(Mix(tone.Mid, ink, .6f)));
        if (second is var (part, other)) c.Inside(part, () => c.Paint(board, Fill(Mix(other.Mid, ink, .6f))));
        Raised(c, shape, tone.Light.Up(.35f), tone.Mid, ink, s * .8f, 1.8f, .8f, second);
    }
}
