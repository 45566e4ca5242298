namespace Thornvale.Content.Pictures;

/// <summary>
/// Furniture of sawn boards: "counter" with panels below its top, "shelf" with places for goods, "trough" and its "troughback",
/// "plank", upright "post", the "door" of a closed place; and the striped "awning" of a stall.
/// </summary>
public sealed class Joinery : Picture
{
    public string Of { get; set; } = "plank";
    public Tone Tone { get; set; } = Tones.Wood;
    /// <summary>The other stripe of an awning, the back of a shelf.</summary>
    public Tone Second { get; set; } = Tones.Cream;
    public int Columns { get; set; } = 3;
    public int Rows { get; set; } = 3;
    public float Board { get; set; } = 22;
    protected override int Spill => 70;

    protected override void Draw(SKCanvas c, SKRect r)
    {
        switch (Of)
        {
            case "counter": Counter(c, r); break;
            case "shelf": Shelf(c, r); break;
            case "trough": Trough(c, r); break;
            case "troughback": Hollow(c, r, 26); break;
            case "plank": Plank(c, r, 12, Tone); break;
            case "door": Door(c, r); break;
            case "post": Plank(c, r, 14, Tone, upright: true); break;
            case "awning": Awning(c, r); break;
            default: throw new ContentException($"no furniture is named '{Of}'");
        }
    }

    /// <summary>A board with its pale sawn edge, lying or upright.</summary>
    public static void Plank(SKCanvas c, SKRect r, float radius, Tone t, bool upright = false, float edge = 8)
    {
        c.Paint(r.Move(0, 9), radius, Fill(Palette.Ink.A(.55f), 10));
        if (edge > 0)
        {
            c.Paint(r, radius, Line(Palette.Ink, edge + 7));
            c.Paint(r, radius, Line(Palette.CutEdge, edge));
        }
        c.Paint(r, radius, Line(Mix(t.Dark, Palette.Ink, .5f), 4));
        c.Paint(r, radius, upright ? Across(r, Mix(t.Mid, t.Light, .5f), t.Mid, Mix(t.Mid, t.Dark, .5f)) : Down(r, Mix(t.Mid, t.Light, .55f), t.Mid, Mix(t.Mid, t.Dark, .5f)));
        using var shape = Round(r, radius);
        c.Inside(shape, () =>
        {
            c.Save();
            if (!upright) c.RotateDegrees(90, r.MidX, r.MidY);
            float reach = Math.Max(r.Width, r.Height) / 2 + 10;
            Oak.Grain(c, new(r.MidX - reach, r.MidY - reach, r.MidX + reach, r.MidY + reach), .42f);
            c.Restore();
            c.Paint(new SKRect(r.Left, r.Top, r.Right, r.Top + 4), 0, Fill(SKColors.White.A(.5f), 1));
        });
    }

    void Counter(SKCanvas c, SKRect r)
    {
        float lip = 46;
        var front = new SKRect(r.Left + 14, r.Top + lip, r.Right - 14, r.Bottom);
        Plank(c, front, 4, new(Tone.Mid, Mix(Tone.Mid, Tone.Dark, .45f), Tone.Dark), edge: 0);
        // panels between pilasters
        float w = front.Width / Columns;
        for (int i = 0; i < Columns; i++)
        {
            var panel = new SKRect(front.Left + i * w + 22, front.Top + 24, front.Left + (i + 1) * w - 22, r.Bottom - 20);
            c.Paint(panel, 12, Line(Mix(Tone.Mid, Tone.Light, .3f), 8));
            c.Paint(panel, 12, Down(panel, Mix(Tone.Dark, Palette.Ink, .35f), Mix(Tone.Mid, Tone.Dark, .72f)));
            c.Paint(panel, 12, Line(Palette.Ink.A(.75f), 4));
        }
        c.Paint(new SKRect(front.Left, front.Top, front.Right, front.Top + 30), 0, Down(new(0, front.Top, 1, front.Top + 30), Palette.Ink.A(.7f), Palette.Ink.A(0)));
        Plank(c, new(r.Left, r.Top, r.Right, r.Top + lip), 10, Tone.Lighter(.08f));
    }

    void Shelf(SKCanvas c, SKRect r)
    {
        Plank(c, r, 16, Tone);
        float w = (r.Width - Board * (Columns + 1)) / Columns, h = (r.Height - Board * (Rows + 1)) / Rows;
        for (int y = 0; y < Rows; y++)
            for (int x = 0; x < Columns; x++)
            {
                var place = Box(r.Left + Board + x * (w + Board), r.Top + Board + y * (h + Board), w, h);
                c.Paint(place, 8, Line(Palette.Ink, 9));
                c.Paint(place, 8, Line(Palette.CutEdge.A(.9f), 4));
                c.Paint(place, 8, Down(place, Mix(Second.Dark, Palette.Ink, .45f), Second.Dark, Mix(Second.Mid, Second.Dark, .45f)));
                using var shape = Round(place, 8);
                c.Inside(shape, () =>
                {
                    Oak.Grain(c, place, .3f);
                    // light from the lamp, and the shade of the board above
                    c.Paint(place, 0, Glow(place.MidX - w * .1f, place.MidY - h * .05f, w * .62f, Second.Light.A(.42f), Second.Light.A(0)));
                    c.Paint(new SKRect(place.Left, place.Top, place.Right, place.Top + 54), 0, Down(new(0, place.Top, 1, place.Top + 54), Palette.Ink.A(.75f), Palette.Ink.A(0)));
                    c.Paint(new SKRect(place.Left, place.Top, place.Left + 30, place.Bottom), 0,
                        Across(new(place.Left, 0, place.Left + 30, 1), Palette.Ink.A(.5f), Palette.Ink.A(0)));
                });
            }
    }

    /// <summary>Upright boards held by two battens.</summary>
    void Door(SKCanvas c, SKRect r)
    {
        float w = r.Width / Columns;
        for (int i = 0; i < Columns; i++)
        {
            var board = new SKRect(r.Left + i * w + 1.5f, r.Top, r.Left + (i + 1) * w - 1.5f, r.Bottom);
            c.Paint(board, 5, Across(board, Mix(Tone.Mid, Tone.Light, .25f), Tone.Mid, Mix(Tone.Mid, Tone.Dark, .45f)));
            using var shape = Round(board, 5);
            c.Inside(shape, () => Oak.Grain(c, board.Move(0, i * 37), .4f));
            c.Paint(board, 5, Line(Mix(Tone.Dark, Palette.Ink, .5f), 3.4f));
        }
        foreach (float y in (float[])[r.Top + r.Height * .2f, r.Bottom - r.Height * .2f])
        {
            var batten = new SKRect(r.Left + 10, y - 17, r.Right - 10, y + 17);
            Plank(c, batten, 6, new(Tone.Light, Mix(Tone.Mid, Tone.Light, .15f), Tone.Dark), edge: 0);
            foreach (float x in (float[])[batten.Left + 20, batten.Right - 20])
                using (var nail = Oval(x, y, 6, 6)) Relief.Raised(c, nail, Tones.Steel.Light, Tones.Steel.Mid, Palette.Ink, .8f, 3);
        }
        c.Paint(new SKRect(r.Left, r.Top, r.Right, r.Top + 50), 0, Down(new(0, r.Top, 1, r.Top + 50), Palette.Ink.A(.6f), Palette.Ink.A(0)));
    }

    void Hollow(SKCanvas c, SKRect r, float radius)
    {
        c.Paint(r, radius, Line(Palette.Ink, 17));
        c.Paint(r, radius, Line(Palette.CutEdge, 9));
        c.Paint(r, radius, Down(r, Mix(Tone.Dark, Palette.Ink, .55f), Mix(Tone.Mid, Tone.Dark, .75f)));
        c.Paint(r, radius, Line(Palette.Ink.A(.8f), 4));
    }

    /// <summary>The front of a trough: a long board that grows narrower downwards, held by two iron bands, on two feet.</summary>
    void Trough(SKCanvas c, SKRect r)
    {
        foreach (float x in (float[])[r.Left + r.Width * .16f, r.Right - r.Width * .16f])
            Plank(c, new(x - 42, r.Bottom - 40, x + 42, r.Bottom), 10, new(Tone.Mid, Mix(Tone.Mid, Tone.Dark, .5f), Tone.Dark));
        float low = r.Bottom - 20, cut = 46;
        using var front = Poly(20, r.Left, r.Top, r.Right, r.Top, r.Right - cut, low, r.Left + cut, low);
        c.Moved(0, 10, () => c.Paint(front, Fill(Palette.Ink.A(.6f), 12)));
        c.Paint(front, Line(Palette.Ink, 17));
        c.Paint(front, Line(Palette.CutEdge, 9));
        c.Paint(front, Line(Mix(Tone.Dark, Palette.Ink, .5f), 4));
        c.Paint(front, Down(r, Mix(Tone.Mid, Tone.Light, .6f), Tone.Mid, Mix(Tone.Mid, Tone.Dark, .55f)));
        c.Inside(front, () =>
        {
            c.Save();
            c.RotateDegrees(90, r.MidX, r.MidY);
            Oak.Grain(c, new(r.MidX - r.Width / 2, r.MidY - r.Width / 2, r.MidX + r.Width / 2, r.MidY + r.Width / 2), .42f);
            c.Restore();
            c.Paint(new SKRect(r.Left, r.Top, r.Right, r.Top + 5), 0, Fill(SKColors.White.A(.5f), 1));
            foreach (float x in (float[])[r.Left + r.Width * .09f, r.Right - r.Width * .09f])
            {
                var band = new SKRect(x - 17, r.Top - 4, x + 17, r.Bottom);
                c.Paint(band.Move(4, 3), 0, Fill(Palette.Ink.A(.5f), 4));
                c.Paint(band, 0, Across(band, Tones.Iron.Light, Tones.Iron.Mid, Tones.Iron.Dark));
                c.Paint(band, 0, Line(Palette.Ink, 4));
                for (float y = r.Top + 22; y < low; y += 46)
                    using (var nail = Oval(x, y, 6, 6)) Relief.Raised(c, nail, Tones.Steel.Light, Tones.Steel.Mid, Palette.Ink, .8f, 3);
            }
        });
    }

    void Awning(SKCanvas c, SKRect r)
    {
        float w = r.Width / Columns, bow = w * .5f, low = r.Bottom - bow;
        for (int pass = 0; pass < 2; pass++)
            for (int i = 0; i < Columns; i++)
            {
                float x = r.Left + i * w;
                using var strip = Svg($"M{x},{r.Top} L{x + w},{r.Top} L{x + w},{low} C{x + w},{r.Bottom + bow * .3f} {x},{r.Bottom + bow * .3f} {x},{low} Z");
                if (pass == 0)
                {
                    c.Moved(0, 14, () => c.Paint(strip, Fill(Palette.Ink.A(.6f), 12)));
                    c.Paint(strip, Line(Palette.Ink, 16));
                    c.Paint(strip, Line(Palette.CutEdge, 9));
                    continue;
                }
                var t = i % 2 == 0 ? Tone : Second;
                c.Paint(strip, Down(r, Mix(t.Mid, t.Dark, .55f), t.Mid, Mix(t.Mid, t.Light, .4f)));
                c.Inside(strip, () =>
                {
                    Cloth.Draw(c, r, .4f);
                    var side = new SKRect(x, r.Top, x + w * .3f, r.Bottom + 20);
                    c.Paint(side, 0, Across(side, t.Dark.A(.45f), t.Dark.A(0)));
                    c.Paint(new SKRect(x, low - 12, x + w, low + 4), 0, Fill(t.Dark.A(.3f), 4));
                });
                using var hem = Svg($"M{x + 2},{low} C{x + 3},{r.Bottom + bow * .26f} {x + w - 3},{r.Bottom + bow * .26f} {x + w - 2},{low}");
                c.Paint(hem, Line(Palette.GoldInk, 9));
                c.Paint(hem, Line(Palette.Gold, 5));
            }
        c.Paint(new SKRect(r.Left, r.Top, r.Right, r.Top + 60), 0, Down(new(0, r.Top, 1, r.Top + 60), Palette.Ink.A(.6f), Palette.Ink.A(0)));
    }
}
