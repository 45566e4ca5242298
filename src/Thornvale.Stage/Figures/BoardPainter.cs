/*
 * Paints one board of a figure in layers from back to front, so the order of the calls is what
 * makes it look carved. Draw is the way in: a board with a Base goes to DrawBase alone, any other
 * gets its body, then its eyes, then its pin. The small helpers at the end make a paint or path
 * for one shape. Nothing is remembered between calls; clips and turns are undone by a matching
 * Restore.
 */
using SkiaSharp;
using static Thornvale.Stage.Ink;

namespace Thornvale.Stage;

/// <summary>Carves and paints single boards: shadow, outline, paint, grain, grooves, lower shade, upper light. The lamp stands at the upper left.</summary>
static class BoardPainter
{
    /// <summary>How far the paint of a board reaches beyond its outline.</summary>
    public const float Reach = 12;

    static readonly SKColor Eyeball = new(0xfffffaf0);
    /// <summary>
    /// The top of the round base has this tone whatever the board's own tone is; the ring below it
    /// takes the board's.
    /// </summary>
    static readonly FigureTone Wood = new(0xfff2c48a, 0xffb8743a, 0xff4a2410);
    /// <summary>Long fibres in one grey: the noise itself has a colour in every channel.</summary>
    static readonly SKShader Grain = SKShader.CreatePerlinNoiseFractalNoise(.09f, .012f, 3, 4)
        .WithColorFilter(SKColorFilter.CreateColorMatrix([1, 0, 0, 0, 0, 1, 0, 0, 0, 0, 1, 0, 0, 0, 0, 0, 0, 0, 0, 1]));

    /// <summary>
    /// The cut stays the caller's and is not disposed here, while the relief is parsed and disposed
    /// within the call. For a base the cut is ignored.
    /// </summary>
    public static void Draw(SKCanvas c, FigureBoard board, SKPath cut, bool eyesShut = false)
    {
        if (board.Base > 0) { DrawBase(c, board); return; }
        using var relief = board.Relief == null ? null : SKPath.ParseSvgPathData(board.Relief);
        // The face is the raised part that gets paint, grain and edges; without a relief it is the
        // whole cut.
        var face = relief ?? cut;
        var box = cut.Bounds;
        SKColor light = board.Tone.Light, dark = board.Tone.Dark, ink = Mix(dark, Palette.Ink, .72f);

        c.Moved(1.5f, 4, () => c.Paint(cut, Fill(Palette.Ink.WithAlpha(128), 2.6f)));
        // A stroke lies half on either side of its path, so a width of 4.4 shows 2.2 outside the
        // cut. The inner half is covered next, by the face or by the sunk ground.
        c.Paint(cut, Line(ink, relief == null ? 4.4f : 5));
        if (relief != null) Sink(c, board, cut, Mix(dark, ink, .45f));
        c.Paint(face, Lamp(box, board.Tone));
        foreach (var p in board.Paint)
        {
            using var area = SKPath.ParseSvgPathData(p.Area);
            c.Inside(area, () => c.Paint(face, Lamp(box, p.Tone)));
        }
        c.Save();
        // Grain, grooves and edge strokes all spill over the face, and this clip trims them until
        // the Restore below.
        c.ClipPath(face, SKClipOperation.Intersect, true);
        using (var grain = new SKPaint { Shader = Grain, BlendMode = SKBlendMode.SoftLight, Color = SKColors.White.WithAlpha(128) }) c.DrawRect(box, grain);
        if (board.Grooves != null) Carve(c, board.Grooves, ink, light);
        // Moved to the upper left and clipped, this stroke stays visible along the inner lower
        // right edge, away from the lamp.
        c.Moved(-1.6f, -2.2f, () => c.Paint(face, Line(Mix(dark, ink, .3f).WithAlpha(153), 4, 1.6f)));
        // The clip is already fixed, so this shift moves just the stroke after it, which then
        // shows along the upper left edge.
        c.Translate(1, 1.5f);
        c.Paint(face, Line(Mix(light, SKColors.White, .7f).WithAlpha(217), 2, .6f));
        c.Restore();
        // Eyes come after the Restore, as the face's clip would cut off a rim that reaches past
        // it.
        foreach (var eye in board.Eyes)
            if (eyesShut) DrawShutEye(c, eye, ink, board.Tone);
            else DrawEye(c, eye, ink, board.Tone);
        // The pattern needs exactly two numbers; null or another length draws no pin.
        if (board.Pin is [var x, var y]) DrawPin(c, x, y);
    }

    /// <summary>The ground of a relief, with what shines through its holes.</summary>
    static void Sink(SKCanvas c, FigureBoard board, SKPath cut, SKColor ground)
    {
        c.Paint(cut, Fill(ground));
        c.Save();
        c.ClipPath(cut, SKClipOperation.Intersect, true);
        // Sparks are drawn over the whole ground, and the face painted later hides them except
        // where the relief leaves it open. The last colour has alpha 0, so the light fades out
        // instead of ending in a hard rim.
        foreach (var s in board.Sparks)
        {
            var colour = new SKColor(s.Colour);
            Glow(c, s.X, s.Y, s.Radius, Mix(colour, SKColors.White, colour.Green > 110 ? .6f : .12f), colour, colour, colour.WithAlpha(0));
        }
        c.Restore();
    }

    static void Carve(SKCanvas c, string grooves, SKColor ink, SKColor light)
    {
        using var path = SKPath.ParseSvgPathData(grooves);
        c.Paint(path, Line(ink.WithAlpha(204), 3));
        // The light line lies slightly below the dark one, like the lower lip of a groove that
        // catches the lamp.
        c.Moved(.6f, 1.9f, () => c.Paint(path, Line(light.WithAlpha(140), 1.2f)));
    }

    /// <summary>A bead under a lid: rim, white, iris, pupil and the lamp's glint.</summary>
    static void DrawEye(SKCanvas c, FigureEye e, SKColor ink, FigureTone skin)
    {
        float r = e.Radius;
        var colour = new SKColor(e.Colour);
        // An ember leaves before the rim and white are drawn.
        if (e.Ember) { DrawEmber(c, e, colour); return; }
        Dot(c, e.X, e.Y, r + 2.2f, ink);
        Dot(c, e.X, e.Y, r, Eyeball);
        c.Save();
        using (var ball = Circle(e.X, e.Y, r)) c.ClipPath(ball, SKClipOperation.Intersect, true);
        Glow(c, e.X, e.Y + r * .08f, r * .74f, Mix(colour, SKColors.White, .45f), colour, Mix(colour, Palette.Ink, .35f));
        if (e.Slit)
        {
            using var slit = new SKPaint { IsAntialias = true, Color = Palette.Ink };
            c.DrawOval(e.X, e.Y, r * .2f, r * .72f, slit);
        }
        else Dot(c, e.X, e.Y + r * .08f, r * .42f, Palette.Ink);
        if (e.Lid > 0)
        {
            c.Save();
            c.RotateDegrees(e.Slant, e.X, e.Y);
            // The lid's lower edge runs from the top of the ball at 0 to its bottom at 1: with Y
            // 50, radius 10 and Lid .3 it lies at 50 - 10 + 6 = 46.
            float low = e.Y - r + 2 * r * e.Lid;
            using var lid = new SKPaint { IsAntialias = true, Color = Mix(skin.Mid, skin.Dark, .25f) };
            // Wider and higher than the ball, so that a turned lid leaves no gap at the side; the
            // ball's clip trims the rest.
            c.DrawRect(new SKRect(e.X - 2 * r, e.Y - 3 * r, e.X + 2 * r, low), lid);
            using var line = Line(ink, 2.6f);
            c.DrawLine(e.X - 2 * r, low, e.X + 2 * r, low, line);
            c.Restore();
        }
        c.Restore();
        // Drawn after both Restores, so the glint lies on top of the lid and is neither turned nor
        // clipped.
        Dot(c, e.X - r * .3f, e.Y - r * .22f, r * .24f, SKColors.White);
    }

    /// <summary>The lid of a doll's eye, with its lashes. A shut ember is only dark.</summary>
    static void DrawShutEye(SKCanvas c, FigureEye e, SKColor ink, FigureTone skin)
    {
        if (e.Ember) return;
        float r = e.Radius;
        Dot(c, e.X, e.Y, r + 2.2f, ink);
        Dot(c, e.X, e.Y, r, Mix(skin.Mid, skin.Dark, .18f));
        using var lashes = new SKPathBuilder();
        lashes.MoveTo(e.X - r * .8f, e.Y + r * .1f);
        // The curve passes halfway to its control point: with radius 10 the ends lie 1 below the
        // centre and the middle 5.25 below.
        lashes.QuadTo(e.X, e.Y + r * .95f, e.X + r * .8f, e.Y + r * .1f);
        using var line = lashes.Detach();
        c.Paint(line, Line(ink, 2.8f));
    }

    /// <summary>Cut off above by a slanted brow, so that even a light has a look.</summary>
    static void DrawEmber(SKCanvas c, FigureEye e, SKColor colour)
    {
        float r = e.Radius;
        // The halo is drawn before the clip, so the brow cuts the bright core but not the light
        // around it.
        Glow(c, e.X, e.Y, r * 1.9f, colour.WithAlpha(150), colour.WithAlpha(50), colour.WithAlpha(0));
        c.Save();
        c.RotateDegrees(e.Slant, e.X, e.Y);
        // Clipping after the turn slants the brow. At Lid 0 its edge just touches the core's disc
        // and cuts nothing.
        c.ClipRect(new SKRect(e.X - 2 * r, e.Y - r + 2 * r * e.Lid, e.X + 2 * r, e.Y + 2 * r), SKClipOperation.Intersect, true);
        Glow(c, e.X, e.Y, r, SKColors.White, Mix(colour, SKColors.White, .35f), colour);
        c.Restore();
    }

    static void DrawPin(SKCanvas c, float x, float y)
    {
        Dot(c, x, y, 5.6f, Palette.GoldInk);
        // The gradient's centre is up and left of the pin while the disc stays centred on it,
        // which makes the head look round.
        Glow(c, x - 1.4f, y - 1.6f, 5.4f, new SKRect(x - 4.1f, y - 4.1f, x + 4.1f, y + 4.1f), Palette.GoldLight, Palette.Gold, Palette.GoldDark);
    }

    static void DrawBase(SKCanvas c, FigureBoard board)
    {
        float w = board.Base;
        using (var ink = new SKPaint { IsAntialias = true, Color = Palette.GoldInk })
        {
            // Two ovals joined by a rectangle give the side of a short cylinder. The ink is 4
            // wider than the ring on either side: a Base of 60 gives ink from -64 to 64 and a ring
            // from -60 to 60.
            c.DrawOval(0, 11, w + 4, 18, ink);
            c.DrawOval(0, 1, w + 4, 18, ink);
            c.DrawRect(-w - 4, 1, w * 2 + 8, 10, ink);
        }
        using (var ring = Slant(new(-w, -8, w, 24), board.Tone))
        {
            c.DrawOval(0, 10, w, 15, ring);
            c.DrawRect(-w, 1, w * 2, 9, ring);
        }
        using (var wood = Slant(new(-w, -16, w, 16), Wood)) c.DrawOval(0, 1, w, 15, wood);
        using (var edge = Line(Palette.CutEdge.WithAlpha(204), 1.6f)) c.DrawOval(0, 1, w - 3, 12.6f, edge);
        using var shade = new SKPaint { IsAntialias = true, Color = Palette.Ink.WithAlpha(102), MaskFilter = SKMaskFilter.CreateBlur(SKBlurStyle.Normal, 4) };
        c.DrawOval(4, 1, w * .7f, 8, shade);
    }

    static void Glow(SKCanvas c, float x, float y, float radius, params SKColor[] colours) =>
        Glow(c, x, y, radius, new SKRect(x - radius, y - radius, x + radius, y + radius), colours);

    /// <summary>
    /// The disc is given apart from the gradient's centre, so the bright spot can lie off the
    /// middle.
    /// </summary>
    static void Glow(SKCanvas c, float x, float y, float radius, SKRect disc, params SKColor[] colours)
    {
        using var paint = Ink.Glow(x, y, radius, colours);
        c.DrawOval(disc, paint);
    }

    static void Dot(SKCanvas c, float x, float y, float radius, SKColor colour)
    {
        using var paint = Fill(colour);
        c.DrawCircle(x, y, radius, paint);
    }

    static SKPath Circle(float x, float y, float radius)
    {
        using var b = new SKPathBuilder();
        b.AddCircle(x, y, radius, SKPathDirection.Clockwise);
        return b.Detach();
    }

    /// <summary>
    /// The prefix Ink is needed here: the bare name would find this class's own method and not the
    /// imported one.
    /// </summary>
    static SKPaint Lamp(SKRect r, FigureTone t) => Ink.Lamp(r, t.Light, t.Mid, t.Dark);
    static SKPaint Slant(SKRect r, FigureTone t) => Ink.Slant(r, t.Light, t.Mid, t.Dark);
}
