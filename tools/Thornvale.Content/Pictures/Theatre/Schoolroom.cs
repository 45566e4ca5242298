namespace Thornvale.Content.Pictures;

/// <summary>What a lesson needs: "board" is the blackboard with its ledge, "place" a free place drawn with chalk, "cap" the pupil's cap.</summary>
public sealed class Schoolroom : Picture
{
    public string Of { get; set; } = "board";
    /// <summary>The height of the wooden ledge.</summary>
    public float Ledge { get; set; } = 46;
    protected override int Spill => 60;

    static readonly SKColor Chalk = Palette.Hex(0xf4f6e8);

    protected override void Draw(SKCanvas c, SKRect r)
    {
        switch (Of)
        {
            case "cap": Cap(c, r); break;
            case "place": Place(c, r); break;
            default: Board(c, r); break;
        }
    }

    void Board(SKCanvas c, SKRect r)
    {
        float cut = r.Bottom - Ledge;
        c.Paint(r.Move(0, 12), 14, Fill(Palette.Ink.A(.6f), 16));
        c.Paint(r, 12, Line(Palette.Ink, 16));
        c.Paint(r, 12, Line(Palette.CutEdge, 8));
        Wood(c, r, 12);
        var slate = new SKRect(r.Left + 14, r.Top + 14, r.Right - 14, cut);
        c.Paint(slate, 6, Down(slate, Palette.Hex(0x1c4644), Palette.Hex(0x2c6460), Palette.Hex(0x245451)));
        c.Inside(Round(slate, 6), () =>
        {
            // what the sponge has left
            var random = new Random(3);
            for (int i = 0; i < 16; i++)
            {
                float x = slate.Left + random.NextSingle() * slate.Width, y = slate.Top + random.NextSingle() * slate.Height;
                using var wipe = Svg(FormattableString.Invariant($"M{x - 120},{y + 22} Q{x},{y - 34} {x + 120},{y + 8}"));
                c.Paint(wipe, Line(Chalk.A(.05f), 36, 9));
            }
            Carving.WoodGrain(c, slate, .2f);
            c.Paint(slate, 6, Line(Palette.Ink.A(.7f), 16, 7));
        });
        c.Paint(slate, 6, Line(Palette.Hex(0x3a1c0c), 4));
        var ledge = new SKRect(r.Left, cut, r.Right, r.Bottom);
        c.Paint(ledge.Move(0, -6), 8, Fill(Palette.Ink.A(.4f), 5));
        Wood(c, ledge, 8);
        c.Paint(ledge, 8, Line(Palette.Hex(0x3a1c0c), 3));
        float y = ledge.MidY + 1;
        Stick(c, r.Right - 146, y, 62, Chalk, -5);
        Stick(c, r.Right - 76, y + 3, 28, Palette.Hex(0xffd04a), 9);
    }

    static void Wood(SKCanvas c, SKRect r, float radius)
    {
        c.Paint(r, radius, Down(r, Palette.Hex(0xf2c48a), Palette.Hex(0xd99a5a), Palette.Hex(0xa8683a)));
        c.Inside(Round(r, radius), () =>
        {
            c.Save();
            c.RotateDegrees(90, r.MidX, r.MidY);
            Carving.WoodGrain(c, new(r.MidX - 700, r.MidY - 700, r.MidX + 700, r.MidY + 700), .4f);
            c.Restore();
            c.Paint(new SKRect(r.Left, r.Top, r.Right, r.Top + 4), 0, Fill(SKColors.White.A(.55f), 1));
        });
    }

    static void Stick(SKCanvas c, float x, float y, float length, SKColor color, float turn)
    {
        c.Save();
        c.RotateDegrees(turn, x + length / 2, y);
        var stick = new SKRect(x, y - 8, x + length, y + 8);
        c.Paint(stick.Move(0, 5), 6, Fill(Palette.Hex(0x2a1004).A(.6f), 4));
        c.Paint(stick, 6, Line(Palette.Ink, 7));
        c.Paint(stick, 6, Down(stick, SKColors.White, color, Mix(color, Palette.Ink, .35f)));
        c.Restore();
    }

    static void Place(SKCanvas c, SKRect r)
    {
        float x = r.MidX, y = r.MidY, radius = r.Width / 2 - 5;
        using var ring = Oval(x, y, radius, radius);
        c.Paint(ring, Fill(Palette.Hex(0x123432).A(.75f)));
        using (var line = Line(Chalk, 7))
        using (line.PathEffect = SKPathEffect.CreateDash([radius * .3f, radius * .2236f], 4))
        {
            line.StrokeCap = SKStrokeCap.Round;
            c.DrawPath(ring, line);
        }
        float s = radius * .42f;
        using var plus = Svg(FormattableString.Invariant($"M{x - s},{y + 1} L{x + s},{y - 1} M{x + 1},{y - s} L{x - 1},{y + s}"));
        using var thick = Line(Chalk, 13);
        thick.StrokeCap = SKStrokeCap.Round;
        c.DrawPath(plus, thick);
    }

    /// <summary>A square board on a round cap, with a tassel that has its own opinion.</summary>
    static void Cap(SKCanvas c, SKRect r)
    {
        float w = r.Width, h = r.Height, x = r.MidX, y = r.Top + h * .34f;
        Tone cloth = Tone.Of(0x8f7ae0, 0x4a3596, 0x1e1248);
        using var bowl = Svg(FormattableString.Invariant($"M{x - w * .29f},{y} L{x - w * .31f},{y + h * .5f} Q{x},{y + h * .68f} {x + w * .31f},{y + h * .5f} L{x + w * .29f},{y} Z"));
        using var top = Poly(7, x - w * .5f, y, x, y - h * .32f, x + w * .5f, y, x, y + h * .32f);
        using var all = bowl.Union(top);
        c.Moved(0, 8, () => c.Paint(all, Fill(Palette.Ink.A(.5f), 7)));
        c.Paint(all, Line(Palette.Ink, 30));
        c.Paint(all, Line(Palette.CutEdge, 19));
        c.Paint(all, Line(Palette.Ink, 7));
        c.Paint(bowl, Across(bowl.Bounds, cloth.Mid, Mix(cloth.Mid, cloth.Dark, .4f), cloth.Dark));
        c.Inside(bowl, () => c.Moved(0, 12, () => c.Paint(top, Fill(Palette.Ink.A(.6f), 6))));
        c.Paint(top, Line(Palette.Ink, 7));
        c.Paint(top, Slant(top.Bounds, cloth.Light, cloth.Mid, Mix(cloth.Mid, cloth.Dark, .35f)));
        c.Inside(top, () =>
        {
            Carving.WoodGrain(c, r, .3f);
            c.Moved(0, 2, () => c.Paint(top, Line(SKColors.White.A(.5f), 4, 1)));
        });
        // the tassel
        float tx = x + w * .37f, ty = y + h * .34f;
        using var cord = Svg(FormattableString.Invariant($"M{x},{y - 2} Q{x + w * .3f},{y - h * .06f} {tx},{y + h * .08f} L{tx},{ty}"));
        c.Paint(cord, Line(Palette.GoldInk, 12));
        c.Paint(cord, Line(Palette.Gold, 6));
        using var tassel = Svg(FormattableString.Invariant($"M{tx - 7},{ty} L{tx + 7},{ty} L{tx + 14},{ty + h * .27f} Q{tx},{ty + h * .33f} {tx - 14},{ty + h * .27f} Z"));
        c.Paint(tassel, Line(Palette.GoldInk, 9));
        c.Paint(tassel, Down(tassel.Bounds, Palette.GoldLight, Palette.Gold, Palette.GoldDark));
        for (int i = -1; i <= 1; i++)
        {
            using var thread = Svg(FormattableString.Invariant($"M{tx + i * 3},{ty + 10} L{tx + i * 7},{ty + h * .27f}"));
            c.Paint(thread, Line(Palette.GoldInk.A(.6f), 2));
        }
        using var button = Oval(x, y - 2, 10, 7);
        c.Paint(button, Line(Palette.GoldInk, 7));
        c.Paint(button, Down(button.Bounds, Palette.GoldLight, Palette.Gold));
    }
}
