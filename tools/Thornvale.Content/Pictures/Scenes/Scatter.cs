namespace Thornvale.Content.Pictures;

/// <summary>Small things strewn over a board: grass, flowers, pebbles, ripples, cracks, sparks or flagstones; or the bricks of a wall.</summary>
public sealed class Scatter
{
    public required string Of { get; set; }
    public int Count { get; set; } = 40;
    public SKColor[] Colors { get; set; } = [SKColors.White];

    public void Draw(SKCanvas c, SKRect r, float top, float bottom, Tone ground, Random random)
    {
        if (Of == "bricks")
        {
            Bricks(c, r, top, bottom, ground, random);
            return;
        }
        for (int i = 0; i < Count; i++)
        {
            float x = random.Next((int)r.Width), y = top + 26 + random.NextSingle() * (bottom - top - 40), s = .7f + .7f * (y - top) / (bottom - top);
            var color = Colors[i % Colors.Length];
            switch (Of)
            {
                case "grass":
                    using (var blades = Svg($"M{x},{y} q{-2 * s},{-8 * s} {-6 * s},{-14 * s} M{x + 3 * s},{y} q0,{-9 * s} {2 * s},{-16 * s} " +
                        $"M{x + 6 * s},{y} q{3 * s},{-7 * s} {7 * s},{-11 * s}"))
                        c.Paint(blades, Line(Mix(ground.Light, ground.Mid, .35f).A(.75f), 3 * s));
                    break;
                case "flowers":
                    using (var petal = Oval(x, y, 5 * s, 4.6f * s))
                    {
                        c.Moved(1, 2.4f, () => c.Paint(petal, Fill(ground.Dark.A(.6f), 1)));
                        c.Paint(petal, Fill(color));
                    }
                    using (var heart = Oval(x, y, 1.9f * s, 1.8f * s)) c.Paint(heart, Fill(Palette.Hex(0xd8782a)));
                    break;
                case "pebbles":
                    using (var pebble = Ngon(x, y, (5 + random.Next(8)) * s, 6, random.Next(60), 3))
                    {
                        var flat = SKMatrix.CreateScale(1, .62f, x, y);
                        using var stone = pebble.Map(flat);
                        Relief.Raised(c, stone, color.Up(.45f), color, color.Down(.75f), .7f * s, 2.6f, .6f);
                    }
                    break;
                case "ripples":
                    using (var ripple = Svg($"M{x},{y} q{12 * s},{-8 * s} {24 * s},0 q{12 * s},{8 * s} {24 * s},0"))
                        c.Paint(ripple, Line(color.A(.5f), 3.4f * s));
                    break;
                case "cracks":
                    using (var crack = Svg($"M{x},{y} l{20 * s},{-5 * s} l{12 * s},{6 * s} l{22 * s},{-3 * s} M{x + 32 * s},{y + s} l{6 * s},{11 * s}"))
                    {
                        c.Paint(crack, Line(color.A(.5f), 7 * s, 3));
                        c.Paint(crack, Line(color, 2.6f * s));
                    }
                    break;
                case "sparks":
                    using (var spark = Signs.Find("spark", x, y, (8 + random.Next(14)) * s)!) c.Paint(spark, Fill(color.A(.85f)));
                    break;
                case "tiles": // worn flagstones
                    using (var tile = Svg($"M{x},{y} l{40 * s},{-2 * s} l{7 * s},{14 * s} l{-44 * s},{2 * s} Z"))
                    {
                        c.Paint(tile, Fill(ground.Light.A(.16f)));
                        c.Paint(tile, Line(ground.Dark.A(.5f), 2.4f));
                    }
                    break;
                default: throw new ContentException($"'{Of}' can't be scattered; there are grass, flowers, pebbles, ripples, cracks, sparks, tiles, bricks");
            }
        }
    }

    /// <summary>Courses of bricks, of which some show. Count tells how many of a hundred.</summary>
    void Bricks(SKCanvas c, SKRect r, float top, float bottom, Tone ground, Random random)
    {
        const float width = 76, height = 34;
        for (int row = 0; top + 30 + row * height < bottom; row++)
            for (float x = r.Left - row % 2 * width / 2; x < r.Right; x += width)
            {
                if (random.Next(100) >= Count) continue;
                var brick = Box(x + 3, top + 33 + row * height, width - 6, height - 6);
                c.Paint(brick, 5, Fill((random.Next(3) == 0 ? ground.Dark : ground.Light).A(.2f)));
                c.Paint(brick, 5, Line(ground.Dark.A(.5f), 2.4f));
            }
    }
}
