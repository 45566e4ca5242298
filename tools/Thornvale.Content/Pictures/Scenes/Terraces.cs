using Thornvale.Social.PathOfDestiny;

namespace Thornvale.Content.Pictures;

/// <summary>A mountain of four boards, with a road that winds up to its top. The stones are laid on it in the game.</summary>
public sealed class Terraces : Picture
{
    static readonly Tone[] Tones =
    [
        Tone.Of(0xcff09a, 0x6cb45c, 0x1f5c4c), Tone.Of(0xa8ecff, 0x2c94c4, 0x103c74), Tone.Of(0xf4a0a8, 0x9c3c54, 0x48142c), Tone.Of(0xffd088, 0xa8602c, 0x48200f),
    ];

    /// <summary>What stands on the ledges: two for each board.</summary>
    public Stand[] Props { get; set; } = [];
    protected override int Spill => 60;

    protected override void Draw(SKCanvas c, SKRect r)
    {
        for (int board = 3; board >= 0; board--)
        {
            float half = PathStones.Turns[board * 2] * PathStones.Step / 2 + 22,
                top = r.Bottom - PathStones.Foot - (board * 2 + 1) * PathStones.Rise - board * PathStones.Terrace - 50;
            float bottom = top + PathStones.Rise * 2 + 70;
            foreach (var prop in Props.Skip(board * 2).Take(2))
                Carving.Prop(c, prop.Icon, r.MidX + prop.X[0] * half, top + prop.Y, prop.Size, prop.Upper, prop.Lower, prop.Split, .7f);
            using var land = Svg($"M{r.MidX - half - 26},{bottom} L{r.MidX - half + 8},{top + 34} Q{r.MidX - half + 14},{top + 4} {r.MidX - half + 60},{top + 6} " +
                $"Q{r.MidX - half * .45f},{top - 12} {r.MidX},{top + 4} Q{r.MidX + half * .5f},{top + 16} {r.MidX + half - 60},{top + 2} " +
                $"Q{r.MidX + half - 14},{top} {r.MidX + half - 8},{top + 34} L{r.MidX + half + 26},{bottom} Z");
            Carving.Board(c, land, Tones[board], 7, top - 10, bottom + 30);
            c.Inside(land, () => Carving.WoodGrain(c, land.Bounds, .4f));
        }
        Road(c, r);
    }

    static (float X, float Y) Stone(SKRect r, int number)
    {
        var place = PathStones.Of(number);
        return (r.MidX + place.X, r.Bottom - place.Y);
    }

    /// <summary>One ribbon under all stones, with a bend at the end of each turn.</summary>
    static void Road(SKCanvas c, SKRect r)
    {
        var points = new List<(float X, float Y)>();
        for (int i = 1, turn = 0, last = PathStones.Turns[0]; i <= PathStones.Count; i++)
        {
            points.Add(Stone(r, i));
            if (i != last || i == PathStones.Count) continue;
            var (a, b) = (Stone(r, i), Stone(r, i + 1));
            points.Add((turn % 2 == 0 ? Math.Max(a.X, b.X) + 44 : Math.Min(a.X, b.X) - 44, (a.Y + b.Y) / 2));
            last += PathStones.Turns[++turn];
        }
        using var line = new SKPathBuilder();
        line.MoveTo(points[0].X, points[0].Y);
        for (int i = 1; i < points.Count - 1; i++) line.QuadTo(points[i].X, points[i].Y, (points[i].X + points[i + 1].X) / 2, (points[i].Y + points[i + 1].Y) / 2);
        line.LineTo(points[^1].X, points[^1].Y);
        using var road = line.Detach();
        c.Moved(0, 8, () => c.Paint(road, Line(Palette.Ink.A(.5f), 50, 6)));
        c.Paint(road, Line(Palette.Ink, 52));
        c.Paint(road, Line(Palette.CutEdge, 45));
        c.Paint(road, Line(Palette.Hex(0xc89868), 37));
    }
}
