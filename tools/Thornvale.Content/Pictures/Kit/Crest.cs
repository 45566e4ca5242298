namespace Thornvale.Content.Pictures;

/// <summary>The badge of the player's level: a cut stone in gold between two boughs of laurel. The number is a text above it.</summary>
public sealed class Crest : Picture
{
    /// <summary>Measures are for this size.</summary>
    const float Drawn = 600, Radius = 176, Rim = Radius + 26;

    static readonly Tone Gilt = Tone.Of(0xfff3b0, 0xf2b02c, 0x8a4410);

    protected override int Spill => 90;

    public Tone Tone { get; set; } = Tone.Of(0xe08cff, 0x8a2ad0, 0x2c0860);
    public Tone Leaf { get; set; } = Tone.Of(0xd2ff92, 0x35b83a, 0x074a1c);

    protected override void Draw(SKCanvas c, SKRect r)
    {
        c.Save();
        c.Translate(r.MidX, r.MidY);
        c.Scale(r.Width / Drawn);
        var leaves = Leaves();
        using (var rim = Ngon(0, 0, Rim, 6, 30, 20))
        {
            DrawBoard(c, leaves, rim);
            foreach (var leaf in leaves) DrawLeaf(c, leaf);
            DrawGold(c, rim);
        }
        DrawStone(c);
        DrawRuby(c, -Radius - 18);
        DrawRuby(c, Radius + 18);
        c.Restore();
    }

    /// <summary>Upwards along both boughs, every second one leaning out.</summary>
    static List<SKPath> Leaves()
    {
        List<SKPath> leaves = [];
        foreach (var side in new[] { -1, 1 })
            for (var place = 0; place < 9; place++)
            {
                var (angle, length) = (84 - place * 17.5f, 104 - Math.Abs(place - 4) * 4f);
                var (x, y) = (side * MathF.Cos(angle * MathF.PI / 180) * 226, 14 + MathF.Sin(angle * MathF.PI / 180) * 226);
                foreach (var outer in place == 8 ? new[] { false } : [true, false])
                {
                    using var leaf = Svg($"M0,0 C-27,{-length * .3f} -24.3,{-length * .72f} 0,{-length} C24.3,{-length * .72f} 27,{-length * .3f} 0,0 Z");
                    leaves.Add(leaf.Map(SKMatrix.CreateScale(outer ? 1 : .9f, outer ? 1 : .9f).PostConcat(SKMatrix.CreateRotationDegrees(angle + (outer ? 46 : -12)))
                        .PostConcat(SKMatrix.CreateScale(side, 1)).PostConcat(SKMatrix.CreateTranslation(x, y))));
                }
            }
        return leaves;
    }

    void DrawBoard(SKCanvas c, List<SKPath> leaves, SKPath rim)
    {
        var board = leaves.Aggregate(new SKPath(rim), (all, leaf) => all.Union(leaf));
        c.Moved(0, 20, () => c.Paint(board, Line(Palette.Ink.A(.5f), 30, 12)));
        c.Moved(0, 12, () => c.Paint(board, Line(Palette.Ink, 32)));
        c.Paint(board, Line(Palette.Ink, 32));
        for (var depth = 10; depth > 0; depth--) c.Moved(0, depth, () => c.Paint(board, Line(Mix(Tones.Wood.Mid, Tones.Wood.Dark, depth / 10f), 20)));
        c.Paint(board, Line(Palette.CutEdge, 20));
        c.Paint(board, Fill(Leaf.Dark));
    }

    void DrawLeaf(SKCanvas c, SKPath leaf)
    {
        c.Paint(leaf, Line(Mix(Leaf.Dark, Palette.Ink, .5f), 7));
        c.Paint(leaf, Slant(leaf.Bounds, Leaf.Light, Leaf.Mid, Mix(Leaf.Mid, Leaf.Dark, .6f)));
        c.Inside(leaf, () =>
        {
            Carving.WoodGrain(c, leaf.Bounds, .5f);
            c.Moved(-1.5f, -3, () => c.Paint(leaf, Line(Leaf.Dark.A(.7f), 6, 2)));
            c.Moved(1.4f, 2.4f, () => c.Paint(leaf, Line(SKColors.White.A(.75f), 3, 1)));
        });
    }

    /// <summary>Bevelled: each side shines as it looks towards the lamp.</summary>
    static void DrawGold(SKCanvas c, SKPath rim)
    {
        c.Paint(rim, Line(Palette.GoldInk, 9));
        c.Inside(rim, () =>
        {
            c.Paint(rim, Fill(Gilt.Mid));
            DrawSides(c, Radius + 40, Radius + 6, Gilt, inward: 1);
            DrawSides(c, Radius + 6, Radius - 16, Gilt, inward: -.9f);
            c.Moved(1.6f, 3, () => c.Paint(rim, Line(SKColors.White.A(.95f), 4, 1)));
        });
    }

    void DrawStone(SKCanvas c)
    {
        using var stone = Ngon(0, 0, Radius - 14, 6, 30, 8);
        c.Paint(stone, Line(Palette.GoldInk, 10));
        c.Inside(stone, () =>
        {
            c.Paint(stone, Fill(Tone.Mid));
            DrawSides(c, Radius, Radius * .7f, Tone, inward: 1);
            using var table = Ngon(0, 0, Radius * .7f, 6, 30, 4);
            c.Paint(table, Slant(table.Bounds, Mix(Tone.Light, Tone.Mid, .45f), Tone.Mid, Mix(Tone.Mid, Tone.Dark, .5f)));
            c.Paint(table, Line(Tone.Light.A(.6f), 2.4f));
            using var gloss = Oval(-30, -Radius * .78f, Radius * .62f, Radius * .3f);
            c.Paint(gloss, Fill(SKColors.White.A(.26f), 5));
        });
    }

    static void DrawSides(SKCanvas c, float from, float to, Tone tone, float inward)
    {
        for (var side = 0; side < 6; side++)
        {
            var (ax, ay) = Polar(0, 0, -90 + 60 * side, from);
            var (bx, by) = Polar(0, 0, -30 + 60 * side, from);
            var (dx, dy) = Polar(0, 0, -90 + 60 * side, to);
            var (ex, ey) = Polar(0, 0, -30 + 60 * side, to);
            var angle = (-60 + 60 * side) * MathF.PI / 180;
            var light = .5f + .5f * inward * (MathF.Cos(angle) * -.5f + MathF.Sin(angle) * -.86f);
            using var facet = Poly(0, ax, ay, bx, by, ex, ey, dx, dy);
            c.Paint(facet, Fill(light > .5f ? Mix(tone.Mid, tone.Light, (light - .5f) * 2) : Mix(tone.Dark, tone.Mid, light * 2)));
            c.Paint(facet, Line(tone.Light.A(.45f), 2));
        }
    }

    /// <summary>Where the boughs meet the gold.</summary>
    static void DrawRuby(SKCanvas c, float y)
    {
        using var ruby = Ngon(0, y, 17, 4, 0, 3);
        c.Paint(ruby, Line(Palette.GoldInk, 15));
        c.Paint(ruby, Line(Gilt.Light, 7));
        c.Paint(ruby, Slant(ruby.Bounds, Palette.Hex(0xffa0a0), Palette.Hex(0xe0243c), Palette.Hex(0x6a0c26)));
    }
}
