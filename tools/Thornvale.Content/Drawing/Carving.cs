namespace Thornvale.Content.Drawing;

/// <summary>Painted wooden boards that stand on a stage: icons with a pale sawn edge, and the boards that land and sky are cut from.</summary>
public static class Carving
{
    /// <summary>An icon as a standing board, painted in two tones that meet at `split` of its height. (x, foot) is where it stands.</summary>
    public static void Prop(SKCanvas c, string icon, float x, float foot, float size, Tone upper, Tone lower, float split = .45f,
        float edge = 1, bool flip = false)
    {
        var bounds = Icons.Shape(icon).TightBounds;
        float s = size / 130, height = 130 * Math.Min(1, bounds.Height / bounds.Width);
        var fit = Shapes.Fit(bounds, 0, -height / 2, 130);
        if (flip) fit = fit.PostConcat(SKMatrix.CreateScale(-1, 1));
        using var board = Icons.Board(icon).Map(fit);
        using var face = Icons.Shape(icon).Map(fit);
        c.Save();
        c.Translate(x, foot);
        c.Scale(s);
        Ground(c, board);
        c.Paint(board, Line(Palette.Ink, 14 * edge));
        c.Paint(board, Line(Palette.CutEdge, 9 * edge));
        Carve(c, board, face, upper, lower, split);
        c.Restore();
    }

    /// <summary>The shadow on the ground, as wide as what touches it.</summary>
    static void Ground(SKCanvas c, SKPath board)
    {
        var b = board.TightBounds;
        using var low = Round(new(b.Left, b.Bottom - b.Height * .14f, b.Right, b.Bottom + 1), 0);
        using var foot = board.Op(low, SKPathOp.Intersect) ?? new SKPath(board);
        var f = foot.TightBounds;
        using var shadow = Oval(f.MidX + 6, 0, f.Width / 2 + 16, 11);
        c.Paint(shadow, Fill(Palette.Ink.A(.5f), 7));
    }

    /// <summary>A large board of land or cloud: its shadow on what lies behind, ink, the pale sawn edge, and its paint from y0 down to y1.</summary>
    public static void Board(SKCanvas c, SKPath shape, Tone tone, float edge, float y0, float y1)
    {
        c.Moved(0, -7, () => c.Paint(shape, Fill(Palette.Ink.A(.34f), 10)));
        c.Paint(shape, Line(tone.Dark.Down(.45f), edge + 7));
        c.Paint(shape, Line(Mix(Palette.CutEdge, tone.Light, .35f), edge));
        c.Paint(shape, Down(new(0, y0, 1, y1), tone.Light, tone.Mid, tone.Dark));
    }

    static void Carve(SKCanvas c, SKPath board, SKPath face, Tone upper, Tone lower, float split)
    {
        var b = board.TightBounds;
        var ink = Mix(lower.Dark, Palette.Ink, .72f);
        c.Moved(1.5f, 4, () => c.Paint(board, Fill(Palette.Ink.A(.5f), 2.6f)));
        c.Paint(board, Line(ink, 5));
        c.Paint(board, Fill(Mix(lower.Dark, ink, .45f)));
        c.Paint(face, Lamp(b, lower));
        using (var top = Round(new(b.Left, b.Top - 2, b.Right, b.Top + b.Height * split), 0))
            c.Inside(top, () => c.Paint(face, Lamp(b, upper)));
        c.Inside(face, () =>
        {
            WoodGrain(c, b, .5f);
            c.Moved(-1.6f, -2.2f, () => c.Paint(face, Line(Mix(lower.Dark, ink, .3f).A(.6f), 4, 1.6f)));
            c.Moved(1, 1.5f, () => c.Paint(face, Line(lower.Light.Up(.7f).A(.85f), 2, .6f)));
        });
    }

    /// <inheritdoc cref="Ink.Lamp"/>
    public static SKPaint Lamp(SKRect b, Tone t) => Ink.Lamp(b, t.Light, t.Mid, t.Dark);

    /// <summary>Fine upright grain over what is drawn there already.</summary>
    public static void WoodGrain(SKCanvas c, SKRect r, float strength)
    {
        using var noise = SKShader.CreatePerlinNoiseFractalNoise(.09f, .012f, 3, 4);
        using var paint = new SKPaint { Shader = noise, BlendMode = SKBlendMode.SoftLight, Color = SKColors.White.A(strength) };
        c.DrawRect(r, paint);
    }
}
