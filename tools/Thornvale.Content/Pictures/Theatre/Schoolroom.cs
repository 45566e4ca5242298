namespace Thornvale.Content.Pictures;

/// <summary>What a lesson needs: "board" is the blackboard with its ledge, "place" a free place and "sketch" an icon drawn with chalk.</summary>
public sealed class Schoolroom : Picture
{
    public string Of { get; set; } = "board";
    public string Icon { get; set; } = "";
    /// <summary>The height of the wooden ledge.</summary>
    public float Ledge { get; set; } = 46;
    protected override int Spill => 60;

    static readonly SKColor Chalk = Palette.Hex(0xf4f6e8);

    protected override void Draw(SKCanvas c, SKRect r)
    {
        if (Of == "place") Place(c, r);
        else if (Of == "sketch") Sketch(c, r);
        else Board(c, r);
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
                using var wipe = Svg($"M{x - 120},{y + 22} Q{x},{y - 34} {x + 120},{y + 8}");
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

    void Sketch(SKCanvas c, SKRect r)
    {
        using var shape = Icons.At(Icon, r.MidX, r.MidY, r.Width * .9f);
        c.Paint(shape, Fill(Palette.Hex(0x123432).A(.6f)));
        c.Paint(shape, Line(Chalk.A(.25f), 16, 5));
        using var line = Line(Chalk, 7);
        using (line.PathEffect = SKPathEffect.CreateDash([26, 16], 4))
        {
            line.StrokeCap = SKStrokeCap.Round;
            c.DrawPath(shape, line);
        }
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
        using var plus = Svg($"M{x - s},{y + 1} L{x + s},{y - 1} M{x + 1},{y - s} L{x - 1},{y + s}");
        using var thick = Line(Chalk, 13);
        thick.StrokeCap = SKStrokeCap.Round;
        c.DrawPath(plus, thick);
    }
}
