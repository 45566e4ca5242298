using Thornvale.Content.Building;

namespace Thornvale.Content.Pictures;

/// <summary>The tree of skills, carved from boards: its crown, its branches from node to node, and its roots. "light" is the sap in some branches.</summary>
public sealed class Oak : Picture
{
    /// <summary>How far the light of the sap reaches.</summary>
    const int Glow = 60;

    /// <summary>crown, wood, soil or light.</summary>
    public string Of { get; set; } = "wood";
    public Tone Tone { get; set; } = Tones.Leaf;
    /// <summary>Where the nodes stand: x and y in turn.</summary>
    public float[] Nodes { get; set; } = [];
    /// <summary>From node to node, in turn; -1 is the foot of the trunk, -2 to -4 the ends of the roots.</summary>
    public int[] Edges { get; set; } = [];
    public float[] Roots { get; set; } = [];
    public float Ground { get; set; } = 1190;
    public float Thick { get; set; } = 1;
    /// <summary>The sap has not reached the trunk yet.</summary>
    public bool Fades { get; set; }
    protected override int Spill => Of == "crown" ? 240 : 80;
    protected override bool Soft => true;

    (float X, float Y) Spot(SKRect r, int i) => i switch
    {
        -1 => (r.MidX, r.Top + Ground),
        < -1 => (r.Left + Roots[-i - 2], r.Bottom),
        _ => (r.Left + Nodes[i * 2], r.Top + Nodes[i * 2 + 1]),
    };

    float Width(SKRect r, int i) => (i switch { -1 => 104, < -1 => 46, _ => 22 + 44 * MathF.Pow((Spot(r, i).Y - r.Top) / Ground, 2.2f) }) * Thick;

    (float, float, float, float, float, float, float, float) Curve(SKRect r, int from, int to)
    {
        var (x0, y0) = Spot(r, from);
        var (x3, y3) = Spot(r, to);
        float h = y3 - y0;
        return to < -1
            ? (x0, y0, x0 + (x3 - x0) * .12f, y0 + h * .5f, x3 - (x3 - x0) * .02f, y3 - h * .66f, x3, y3)
            : (x0, y0, x0 + (x3 - x0) * .18f, y0 + h * .55f, x3 - (x3 - x0) * .22f, y3 - h * .42f, x3, y3);
    }

    /// <summary>A branch that leaves its node upwards and grows thinner.</summary>
    SKPath Branch(SKRect r, int from, int to)
    {
        var (x0, y0, x1, y1, x2, y2, x3, y3) = Curve(r, from, to);
        float w0 = Width(r, from), w3 = Width(r, to);
        const int n = 22;
        var xy = new float[(n + 1) * 4];
        for (int i = 0; i <= n; i++)
        {
            float t = i / (float)n, u = 1 - t;
            float x = u * u * u * x0 + 3 * u * u * t * x1 + 3 * u * t * t * x2 + t * t * t * x3, y = u * u * u * y0 + 3 * u * u * t * y1 + 3 * u * t * t * y2 + t * t * t * y3;
            float dx = 3 * u * u * (x1 - x0) + 6 * u * t * (x2 - x1) + 3 * t * t * (x3 - x2), dy = 3 * u * u * (y1 - y0) + 6 * u * t * (y2 - y1) + 3 * t * t * (y3 - y2);
            float l = MathF.Sqrt(dx * dx + dy * dy) + .01f, w = (w0 + (w3 - w0) * MathF.Pow(t, .7f)) / 2 + MathF.Sin(t * 17 + from * 3 + to) * 1.6f;
            (xy[i * 2], xy[i * 2 + 1]) = (x - dy / l * w, y + dx / l * w);
            int j = (2 * n + 1 - i) * 2;
            (xy[j], xy[j + 1]) = (x + dy / l * w, y - dx / l * w);
        }
        return Poly(6, xy);
    }

    SKPath All(SKRect r)
    {
        SKPath all = new();
        for (int i = 0; i < Edges.Length; i += 2)
        {
            using var b = Branch(r, Edges[i], Edges[i + 1]);
            all = all.Union(b);
            if (Edges[i + 1] < 0) continue;
            var (x, y) = Spot(r, Edges[i + 1]);
            using var knot = Oval(x, y, Width(r, Edges[i + 1]) * .6f, Width(r, Edges[i + 1]) * .6f);
            all = all.Union(knot);
        }
        return all;
    }

    SKPath Sap(SKRect r)
    {
        SKPath sap = new();
        for (int i = 0; i < Edges.Length; i += 2)
        {
            var (x0, y0, x1, y1, x2, y2, x3, y3) = Curve(r, Edges[i], Edges[i + 1]);
            using var one = Svg($"M{x0},{y0} C{x1},{y1} {x2},{y2} {x3},{y3}");
            using var b = new SKPathBuilder(sap);
            b.AddPath(one);
            sap = b.Detach();
        }
        return sap;
    }

    /// <summary>The sap of a branch fills little of the tree: its empty sides are cut off, as a margin that reaches inwards.</summary>
    public override Made Make()
    {
        if (Of != "light") return base.Make();
        var tree = new SKRect(0, 0, Size[0], Size[^1]);
        using var sap = Sap(tree);
        var part = SKRectI.Inflate(SKRectI.Round(sap.TightBounds), Glow, Glow);
        using var bitmap = new SKBitmap(part.Width, part.Height, SKColorType.Bgra8888, SKAlphaType.Premul);
        bitmap.Erase(SKColors.Empty);
        using (var canvas = new SKCanvas(bitmap))
        {
            canvas.Translate(-part.Left, -part.Top);
            Light(canvas, tree);
        }
        return new(PictureFile.Encode(bitmap, Soft), $"size {Size[0]} {Size[^1]}; margin {-part.Left} {-part.Top} {part.Right - Size[0]} {part.Bottom - Size[^1]}");
    }

    protected override void Draw(SKCanvas c, SKRect r)
    {
        switch (Of)
        {
            case "crown": Crown(c, r); break;
            case "soil": Soil(c, r); break;
            case "light": Light(c, r); break;
            default:
                using (var wood = All(r))
                {
                    c.Moved(0, 14, () => c.Paint(wood, Fill(Palette.Ink.A(.5f), 12)));
                    c.Paint(wood, Line(Palette.Ink, 19));
                    c.Paint(wood, Line(Palette.CutEdge, 11));
                    c.Paint(wood, Line(Mix(Tone.Dark, Palette.Ink, .6f), 4));
                    c.Paint(wood, Across(new(r.Left + 100, 0, r.Right - 100, 1), Tone.Light, Tone.Mid, Tone.Mid, Mix(Tone.Mid, Tone.Dark, .5f)));
                    c.Inside(wood, () =>
                    {
                        Grain(c, r, .42f);
                        c.Moved(-3, -4, () => c.Paint(wood, Line(Tone.Dark.A(.65f), 9, 4)));
                        c.Moved(2, 2.6f, () => c.Paint(wood, Line(Tone.Light.Up(.6f).A(.8f), 4, 1.2f)));
                    });
                }
                break;
        }
    }

    void Light(SKCanvas c, SKRect r)
    {
        using var sap = Sap(r);
        using var layer = new SKPaint();
        c.SaveLayer(layer);
        c.Paint(sap, Line(Tone.Mid.A(.6f), 34, 14));
        c.Paint(sap, Line(Tone.Dark.A(.8f), 19, 2));
        c.Paint(sap, Line(Tone.Mid, 14, 1));
        c.Paint(sap, Line(Tone.Light.Up(.35f), 8, 1));
        if (Fades)
        {
            using var end = SKShader.CreateRadialGradient(new(r.MidX, r.Top + Ground), 190, [SKColors.Black, SKColors.Black, SKColors.Black.WithAlpha(0)], [0, .3f, 1],
                SKShaderTileMode.Clamp);
            using var out_ = new SKPaint { Shader = end, BlendMode = SKBlendMode.DstOut };
            c.DrawRect(new SKRect(r.Left - 80, r.Top - 80, r.Right + 80, r.Bottom + 80), out_);
        }
        c.Restore();
    }

    /// <summary>Upright grain without colour of its own.</summary>
    public static void Grain(SKCanvas c, SKRect r, float strength)
    {
        using var noise = SKShader.CreatePerlinNoiseFractalNoise(.09f, .012f, 3, 4);
        using var grey = SKColorFilter.CreateColorMatrix([.6f, .4f, 0, 0, 0, .6f, .4f, 0, 0, 0, .6f, .4f, 0, 0, 0, 0, 0, 0, 1, 0]);
        using var paint = new SKPaint { Shader = noise, ColorFilter = grey, BlendMode = SKBlendMode.SoftLight, Color = SKColors.White.A(strength) };
        c.DrawRect(r, paint);
    }

    /// <summary>Leaves in three boards, one before the other.</summary>
    void Crown(SKCanvas c, SKRect r)
    {
        var random = new Random(4);
        for (int layer = 0; layer < 2; layer++)
        {
            SKPath leaves = new();
            for (int i = 0; i < Nodes.Length / 2; i++)
            {
                var (x, y) = Spot(r, i);
                if (y > r.Top + Ground * .8f) continue;
                float size = (layer == 0 ? 205 : 142) * (.86f + .3f * random.NextSingle());
                x += random.Next(-30, 30); y += random.Next(-26, 26);
                for (int k = 0; k < 8; k++)
                {
                    var (px, py) = Polar(x, y - 10 + layer * 14, 45 * k + random.Next(-16, 16), size * (.5f + .22f * random.NextSingle()));
                    using var puff = Oval(px, py, size * (.3f + .2f * random.NextSingle()), size * (.26f + .18f * random.NextSingle()));
                    leaves = leaves.Union(puff);
                }
                using var middle = Oval(x, y + layer * 10, size * .7f, size * .66f);
                leaves = leaves.Union(middle);
            }
            if (layer == 0)
                foreach (var (x, y, w) in ((float, float, float)[])[(.5f, .48f, .36f), (.3f, .36f, .22f), (.7f, .36f, .22f)])
                {
                    using var heart = Oval(r.Left + r.Width * x, r.Top + Ground * y, r.Width * w, r.Width * w * .9f);
                    leaves = leaves.Union(heart);
                }
            var tone = Tone.Darker(layer == 0 ? .5f : .3f);
            c.Moved(0, 10, () => c.Paint(leaves, Fill(Palette.Ink.A(.45f), 12)));
            c.Paint(leaves, Line(Mix(tone.Dark, Palette.Ink, .6f), 13));
            c.Paint(leaves, Line(Mix(tone.Light, tone.Mid, .35f), 5));
            c.Paint(leaves, Down(r, Mix(tone.Mid, tone.Light, .25f), tone.Mid, Mix(tone.Mid, tone.Dark, .5f)));
            c.Inside(leaves, () =>
            {
                Grain(c, r, .2f);
                for (int k = 0; k < 320; k++)
                {
                    float x = r.Left + random.NextSingle() * r.Width, y = r.Top + random.NextSingle() * Ground, s = 20 + random.Next(14);
                    using var leaf = Svg($"M{x},{y} q{s * .5f},{-s * .6f} {s},0 q{-s * .5f},{s * .6f} {-s},0 Z").Map(SKMatrix.CreateRotationDegrees(random.Next(-70, 70), x, y));
                    c.Moved(1, 2, () => c.Paint(leaf, Fill(tone.Dark.A(.6f))));
                    c.Paint(leaf, Fill(Mix(tone.Mid, tone.Light, .2f + .4f * random.NextSingle()).A(.75f)));
                }
                c.Moved(0, 5, () => c.Paint(leaves, Line(SKColors.White.A(.22f), 6, 2)));
                c.Moved(-3, -6, () => c.Paint(leaves, Line(tone.Dark.A(.5f), 14, 6)));
            });
        }
    }

    /// <summary>The ground, cut open: turf, and earth with stones.</summary>
    /// <summary>Cut off straight at its sides, where its mirror images go on.</summary>
    void Soil(SKCanvas c, SKRect r)
    {
        using var cut = new SKAutoCanvasRestore(c);
        c.ClipRect(new(r.Left, r.Top - 60, r.Right, r.Bottom + 80));
        var random = new Random(9);
        using var earth = Svg($"M{r.Left - 60},{r.Top + 60} C{r.Left + r.Width * .2f},{r.Top + 24} {r.Left + r.Width * .35f},{r.Top + 4} {r.MidX},{r.Top + 4} " +
            $"C{r.Left + r.Width * .65f},{r.Top + 4} {r.Left + r.Width * .8f},{r.Top + 24} {r.Right + 60},{r.Top + 60} L{r.Right + 60},{r.Bottom + 70} " +
            $"L{r.Left - 60},{r.Bottom + 70} Z");
        Carving.Board(c, earth, new(Palette.Hex(0x6a4468), Palette.Hex(0x3e2450), Palette.Hex(0x1e1038)), 6, r.Top, r.Bottom);
        c.Inside(earth, () =>
        {
            Grain(c, r, .2f);
            for (int i = 0; i < 46; i++)
            {
                float x = r.Left + random.NextSingle() * r.Width, y = r.Top + 90 + random.NextSingle() * (r.Height - 90), s = 6 + random.Next(16);
                using var stone = Ngon(x, y, s, 6, random.Next(60), 5).Map(SKMatrix.CreateScale(1, .66f, x, y));
                Relief.Raised(c, stone, Palette.Hex(0x8a6c94), Palette.Hex(0x563a6a), Palette.Hex(0x1e1038), .6f, 3, .6f);
            }
            using var turf = Svg($"M{r.Left - 60},{r.Top + 60} C{r.Left + r.Width * .2f},{r.Top + 24} {r.Left + r.Width * .35f},{r.Top + 4} {r.MidX},{r.Top + 4} " +
                $"C{r.Left + r.Width * .65f},{r.Top + 4} {r.Left + r.Width * .8f},{r.Top + 24} {r.Right + 60},{r.Top + 60}");
            c.Moved(0, 8, () => c.Paint(turf, Line(Palette.Ink.A(.5f), 50, 6)));
            c.Paint(turf, Line(Mix(Tone.Dark, Tone.Mid, .5f), 46));
            c.Moved(0, -7, () => c.Paint(turf, Line(Mix(Tone.Mid, Tone.Light, .3f), 26, 5)));
        });
    }
}
