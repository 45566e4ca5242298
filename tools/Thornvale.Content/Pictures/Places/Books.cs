namespace Thornvale.Content.Pictures;

/// <summary>Books that stand in the rows of a shelf. Here and there one is on loan, and its neighbour leans over.</summary>
public sealed class Books : Picture
{
    public required Tone[] Tones { get; set; }
    public int Rows { get; set; } = 5;
    /// <summary>How thick the shelf's boards are.</summary>
    public float Board { get; set; } = 26;
    public int Seed { get; set; } = 1;
    protected override int Spill => 0;

    protected override void Draw(SKCanvas c, SKRect r)
    {
        var random = new Random(Seed);
        float high = (r.Height - Board * (Rows + 1)) / Rows;
        for (int row = 0; row < Rows; row++)
        {
            float floor = r.Top + (Board + high) * (row + 1) - 2;
            for (float x = r.Left + Board + 14; ;)
            {
                float w = 36 + random.NextSingle() * 34, h = high * (.62f + random.NextSingle() * .24f);
                var gap = random.Next(9) == 0;
                if (x + w + (gap ? 60 : 0) > r.Right - Board - 10) break;
                c.Save();
                if (gap) c.RotateDegrees(-11, x + w, floor); // to the left, where nobody stands
                if (gap) c.Translate(46, 0);
                Book(c, new(x, floor - h, x + w, floor), Tones[random.Next(Tones.Length)]);
                c.Restore();
                x += w + (gap ? 58 : 5);
            }
        }
    }

    static void Book(SKCanvas c, SKRect r, Tone t)
    {
        c.Paint(r, 7, Line(Palette.Ink, 7));
        c.Paint(r, 7, Across(r, Mix(t.Mid, t.Dark, .4f), Mix(t.Light, t.Mid, .6f), t.Mid, Mix(t.Mid, t.Dark, .75f)));
        foreach (float y in (float[])[r.Top + 22, r.Top + 32, r.Bottom - 34]) c.Paint(new SKRect(r.Left + 2, y, r.Right - 2, y + 4), 0, Fill(Palette.Gold.A(.8f)));
    }
}
