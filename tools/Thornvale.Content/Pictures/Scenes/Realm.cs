using Thornvale.Content.Building;

namespace Thornvale.Content.Pictures;

/// <summary>
/// A region of the world: a piece of a wooden puzzle. All pieces are cut by the same saw, so that they fit: each holds what lies nearer to its own point
/// than to the others', and the saw wobbles a little. The size is a box around the piece's point; the piece may reach over it.
/// </summary>
public sealed class Realm : Picture
{
    /// <summary>Right and down from the world's upper left corner, in the order of the campaign.</summary>
    static readonly (float X, float Y)[] Points =
    [
        (262, 1322), (560, 1380), (842, 1290), (850, 952), (540, 1024), (226, 946),
        (238, 596), (548, 656), (860, 590), (812, 262), (530, 300), (262, 236),
    ];

    /// <summary>What lies nearer to one of these is water.</summary>
    static readonly (float X, float Y)[] Sea =
    [
        (-90, 1330), (120, 1640), (410, 1690), (700, 1680), (980, 1610), (1170, 1280), (1190, 940), (1180, 600),
        (1170, 250), (960, -60), (680, -30), (400, -40), (130, -90), (-90, 230), (-110, 590), (-120, 950),
    ];

    const int Thick = 26;

    /// <summary>The pieces are drawn where they lie, so they need the whole world's room.</summary>
    protected override int Spill => 120;

    /// <summary>The region's place in the campaign, from 0; without one, the pale water around the land is drawn.</summary>
    public int? Number { get; set; }
    public required Tone Tone { get; set; }
    public Scatter[] Ground { get; set; } = [];

    /// <summary>Their places are units from the piece's point.</summary>
    public Stand[] Props { get; set; } = [];

    public override Made Make()
    {
        if (Number is not { } number) return base.Make();
        var (x, y) = Points[number];
        using var bitmap = new SKBitmap(1080 + 2 * Spill, 1560 + 2 * Spill, SKColorType.Bgra8888, SKAlphaType.Premul);
        bitmap.Erase(SKColors.Empty);
        using (var canvas = new SKCanvas(bitmap)) Draw(canvas, new(Spill, Spill, Spill + 1080, Spill + 1560));
        return PictureFile.Write(bitmap, SKRectI.Create(Spill + (int)(x - Size[0] / 2), Spill + (int)(y - Size[^1] / 2), (int)Size[0], (int)Size[^1]), [], null);
    }

    protected override void Draw(SKCanvas c, SKRect r)
    {
        c.Save();
        c.Translate(r.Left, r.Top);
        if (Number is { } number) DrawPiece(c, number);
        else DrawShore(c);
        c.Restore();
    }

    void DrawShore(SKCanvas c)
    {
        SKPath land = new();
        for (var i = 0; i < Points.Length; i++) land = land.Union(Cut(i));
        c.Moved(0, Thick, () => c.Paint(land, Line(Tone.Light.A(.28f), 120, 18)));
        c.Moved(0, Thick, () => c.Paint(land, Line(Tone.Light.A(.4f), 74, 6)));
        c.Moved(0, Thick, () => c.Paint(land, Line(SKColors.White.A(.5f), 50, 2)));
        c.Moved(0, Thick + 8, () => c.Paint(land, Line(Palette.Ink.A(.6f), 14, 10)));
    }

    void DrawPiece(SKCanvas c, int number)
    {
        using SKPath top = Cut(number), foot = top.Map(SKMatrix.CreateTranslation(0, Thick)), middle = top.Map(SKMatrix.CreateTranslation(0, Thick / 2f));
        using SKPath part = top.Union(foot), all = part.Union(middle);
        var box = top.TightBounds;
        c.Paint(all, Line(Palette.Ink, 7));
        c.Paint(all, Down(all.TightBounds, Tones.Wood.Light, Tones.Wood.Mid, Tones.Wood.Dark));
        c.Inside(all, () => Carving.WoodGrain(c, all.Bounds, .8f));
        c.Paint(top, Slant(box, Tone.Light, Mix(Tone.Light, Tone.Mid, .7f), Tone.Mid, Mix(Tone.Mid, Tone.Dark, .45f)));
        var random = new Random(number * 17 + 3);
        c.Inside(top, () =>
        {
            c.Moved(-3, -5, () => c.Paint(top, Line(Tone.Dark.A(.55f), 16, 7)));
            c.Save();
            c.Translate(box.Left, 0);
            foreach (var scatter in Ground) scatter.Draw(c, new(0, 0, box.Width, box.Bottom), box.Top - 10, box.Bottom, Tone, random);
            c.Restore();
        });
        c.Paint(top, Line(Palette.Ink.A(.8f), 8));
        c.Paint(top, Line(Palette.CutEdge, 5));
        var (x, y) = Points[number];
        foreach (var stand in Props)
            foreach (var place in stand.X)
                Carving.Prop(c, stand.Icon, x + place, y + stand.Y, stand.Size, stand.Upper, stand.Lower, stand.Split, .6f);
    }

    static SKPath Cut(int number)
    {
        var corners = Corners(Points[number]);
        List<float> edge = [];
        for (var i = 0; i < corners.Count; i++)
        {
            SKPoint from = corners[i], to = corners[(i + 1) % corners.Count];
            var steps = Math.Max(1, (int)(SKPoint.Distance(from, to) / 14));
            for (var step = 0; step < steps; step++)
            {
                var (x, y) = (from.X + (to.X - from.X) * step / steps, from.Y + (to.Y - from.Y) * step / steps);
                // The same place always moves the same way, whichever piece asks.
                edge.Add(x + MathF.Sin(y * .031f + x * .011f) * 13 + MathF.Sin(y * .083f + 2 + x * .02f) * 6 + MathF.Sin(x * .15f + y * .11f) * 2.5f);
                edge.Add(y + MathF.Sin(x * .029f + y * .013f + 1) * 13 + MathF.Sin(x * .079f + 4) * 6 + MathF.Sin(y * .16f + x * .1f) * 2.5f);
            }
        }
        return Poly(9, [.. edge]);
    }

    /// <summary>Cuts away, point by point, what lies nearer to another.</summary>
    static List<SKPoint> Corners((float X, float Y) own)
    {
        List<SKPoint> cell = [new(-200, -200), new(1300, -200), new(1300, 1800), new(-200, 1800)];
        foreach (var other in Points.Concat(Sea).Where(other => other != own))
        {
            var (middleX, middleY, toX, toY) = ((own.X + other.X) / 2, (own.Y + other.Y) / 2, other.X - own.X, other.Y - own.Y);
            float Beyond(SKPoint point) => (point.X - middleX) * toX + (point.Y - middleY) * toY;
            List<SKPoint> cut = [];
            for (var i = 0; i < cell.Count; i++)
            {
                SKPoint from = cell[i], to = cell[(i + 1) % cell.Count];
                float start = Beyond(from), end = Beyond(to);
                if (start <= 0) cut.Add(from);
                if (start <= 0 != end <= 0) cut.Add(from + new SKPoint((to.X - from.X) * start / (start - end), (to.Y - from.Y) * start / (start - end)));
            }
            cell = cut;
        }
        return cell;
    }
}
