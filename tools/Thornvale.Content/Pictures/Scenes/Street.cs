namespace Thornvale.Content.Pictures;

/// <summary>Streets of toy houses, one above the other on shelves. Each house has one large window; what lies in it is laid over the picture.</summary>
public sealed class Street : Picture
{
    public sealed class Row
    {
        /// <summary>The top and the height of its windows.</summary>
        public required float[] At { get; set; }
        /// <summary>Left edge and width of each window.</summary>
        public required float[][] Windows { get; set; }
        /// <summary>From the window up to the ridge.</summary>
        public float Roof { get; set; } = 76;
        /// <summary>One on each roof, for the houses that matter most.</summary>
        public bool Flags { get; set; }
    }

    const float Wall = 11, Plinth = 20, Shelf = 18;

    static readonly Tone[] Walls =
    [
        Tone.Of(0xf8d0dc, 0xd08098, 0x5c2c4c), Tone.Of(0xc4dcf8, 0x6c90c8, 0x28346c), Tone.Of(0xffecb8, 0xe0a860, 0x7c4430), Tone.Of(0xc8ecd4, 0x60a890, 0x1c4858),
        Tone.Of(0xe4ccf8, 0x9470c0, 0x382058), Tone.Of(0xffd4b0, 0xd88860, 0x6c3030), Tone.Of(0xdcecb0, 0x88a860, 0x344c3c),
    ];
    static readonly Tone[] Roofs = [Tone.Of(0xff8a7c, 0xc42c4c, 0x540a2c), Tone.Of(0x9cb8e8, 0x4c64a8, 0x1c2454), Tone.Of(0xe8a880, 0x9c5440, 0x441c24)];

    protected override int Spill => 40;
    public Row[] Rows { get; set; } = [];

    protected override void Draw(SKCanvas c, SKRect r)
    {
        c.Save();
        c.Translate(r.Left, r.Top);
        foreach (var (row, street) in Rows.Index())
        {
            if (street.Flags)
                foreach (var window in street.Windows)
                    Carving.Prop(c, "flying-flag", window[0] + window[1] / 2 + 16, street.At[0] - street.Roof + 12, 56, Tones.Red, Tones.Wood, .6f, .8f);
            foreach (var (index, window) in street.Windows.Index())
                House(c, Box(window[0], street.At[0], window[1], street.At[1]), street.Roof, Walls[(index * 3 + row * 2) % Walls.Length], Roofs[(index + row) % Roofs.Length],
                    (index * 2 + row) % 3);
            float low = street.At[0] + street.At[1] + Plinth;
            Joinery.Plank(c, new(10, low, r.Width - 10, low + Shelf), 9, Tones.Wood);
        }
        c.Restore();
    }

    static void House(SKCanvas c, SKRect window, float high, Tone wall, Tone roof, int kind)
    {
        float left = window.Left - Wall, right = window.Right + Wall, eaves = window.Top - 16, top = window.Top - high, middle = window.MidX;
        using var gable = Gable(kind, left, right, middle, eaves, top);
        using SKPath front = Round(new(left, eaves - 1, right, window.Bottom + Plinth + 4), 0), house = front.Union(gable);
        c.Moved(0, 8, () => c.Paint(house, Fill(Palette.Ink.A(.5f), 9)));
        c.Paint(house, Line(Palette.Ink, 13));
        c.Paint(house, Line(Palette.CutEdge, 7));
        c.Paint(house, Down(house.Bounds, Mix(wall.Light, wall.Mid, .25f), wall.Mid, Mix(wall.Mid, wall.Dark, .4f)));
        c.Inside(house, () =>
        {
            Carving.WoodGrain(c, house.Bounds, .4f);
            // the roof lies along the gable's edge
            c.Paint(gable, Line(Mix(roof.Dark, Palette.Ink, .4f), 30));
            c.Paint(gable, Line(roof.Mid, 23));
            c.Moved(0, -4, () => c.Paint(gable, Line(roof.Light.A(.7f), 5, 1)));
            c.Paint(new SKRect(left, eaves, right, eaves + 26), 0, Fill(wall.Mid));
            c.Paint(new SKRect(left, eaves, right, eaves + 16), 0, Down(new(left, eaves, right, eaves + 16), Palette.Ink.A(.4f), Palette.Ink.A(0)));
        });
        c.Paint(house, Line(Palette.Ink.A(.7f), 3));
        Room(c, window, wall);
    }

    /// <summary>Pointed, stepped or round.</summary>
    static SKPath Gable(int kind, float left, float right, float middle, float eaves, float top)
    {
        float step = (eaves - top) / 3, w = (right - left) / 2;
        return kind switch
        {
            0 => Poly(4, left - 5, eaves + 6, middle, top, right + 5, eaves + 6),
            1 => Poly(3, left - 3, eaves + 6, left - 3, eaves - step, middle - w * .56f, eaves - step,
                middle - w * .56f, eaves - 2 * step, middle - w * .24f, eaves - 2 * step, middle - w * .24f, top,
                middle + w * .24f, top, middle + w * .24f, eaves - 2 * step, middle + w * .56f, eaves - 2 * step,
                middle + w * .56f, eaves - step, right + 3, eaves - step, right + 3, eaves + 6),
            _ => Svg($"M{left - 4},{eaves + 6} L{left - 4},{eaves - 8} Q{middle - w * .6f},{eaves - 10} {middle - w * .5f},{eaves - step * 1.6f} " +
                $"Q{middle},{top - step * 1.1f} {middle + w * .5f},{eaves - step * 1.6f} Q{middle + w * .6f},{eaves - 10} {right + 4},{eaves - 8} L{right + 4},{eaves + 6} Z"),
        };
    }

    static void Room(SKCanvas c, SKRect r, Tone wall)
    {
        c.Paint(r, 8, Line(Palette.Ink, 11));
        c.Paint(r, 8, Line(Palette.CutEdge, 6));
        c.Paint(r, 8, Down(r, Mix(wall.Mid, wall.Dark, .55f), Mix(wall.Mid, wall.Dark, .3f), Mix(wall.Mid, wall.Dark, .6f)));
        using var shape = Round(r, 8);
        c.Inside(shape, () =>
        {
            float floor = r.Bottom - 34;
            c.Paint(new SKRect(r.Left, floor, r.Right, r.Bottom), 0, Down(new(r.Left, floor, r.Right, r.Bottom), Palette.Hex(0x8a5438), Palette.Hex(0xc08050)));
            c.Paint(new SKRect(r.Left, floor - 5, r.Right, floor), 0, Fill(Palette.Hex(0xfff0d8).A(.45f)));
            c.Moved(4, 8, () => c.Paint(shape, Line(Palette.Ink.A(.7f), 20, 9)));
        });
        c.Paint(shape, Line(Palette.Ink.A(.85f), 3));
    }
}
