namespace Thornvale.Content.Pictures;

/// <summary>What moves on the maps, and so is drawn by itself.</summary>
public sealed class Scenery : Picture
{
    /// <summary>How large the windmill of the icon set is drawn, and where its sails turn.</summary>
    const float Mill = .37f, HubX = 256, HubY = 193.75f;

    /// <summary>sails, tower, beam, wave or cloud.</summary>
    public required string Of { get; set; }
    public Tone Tone { get; set; } = Tones.Leather;
    public Tone Roof { get; set; } = Tones.Leather;

    protected override void Draw(SKCanvas c, SKRect r)
    {
        float x = r.MidX, y = r.MidY;
        switch (Of)
        {
            case "sails":
                using (var sails = Svg("M161 22L102 42 230 170 234 166Z M408 40L280 168 284 172 428 99Z M228 216L84 289 104 348 232 220Z M282 218L279 221 351 366 410 346Z " +
                    "M256 170a24 24 0 1 0 .1 0Z")
                    .Map(SKMatrix.CreateTranslation(-HubX, -HubY).PostConcat(SKMatrix.CreateScale(Mill, Mill)).PostConcat(SKMatrix.CreateTranslation(x, y))))
                    Relief.Item(c, sails, sails, 70, Tone);
                break;
            case "tower":
                var place = SKMatrix.CreateTranslation(-HubX, -487).PostConcat(SKMatrix.CreateScale(Mill, Mill)).PostConcat(SKMatrix.CreateTranslation(x, r.Bottom));
                using (var all = Svg("M256 41L202 68 168 130V184H199L139 487H373L313 184H344V130L310 68Z").Map(place))
                using (var face = Svg("M256 41L202 68 168 130V178H344V130L310 68Z M200 192L139 487H216V424H296V487H373L312 192Z").Map(place))
                using (var roof = Round(new(r.Left - 20, r.Top - 20, r.Right + 20, r.Bottom - (487 - 184) * Mill), 0))
                    Relief.Item(c, face, all, 70, Tone, (roof, Roof));
                break;
            case "beam":
                using (var beam = Poly(3, r.Left, y - r.Height * .16f, r.Right, r.Top, r.Right, r.Bottom, r.Left, y + r.Height * .16f))
                    c.Paint(beam, Across(r, Tone.Light, Tone.Mid.A(.75f), Tone.Mid.A(0)));
                break;
            case "wave":
                using (var wave = Svg($"M{r.Left + 4},{y} q{r.Width * .23f},{-r.Height * .8f} {r.Width * .46f},0 q{r.Width * .23f},{r.Height * .8f} {r.Width * .46f},0"))
                    c.Paint(wave, Line(Tone.Light.A(.6f), 4));
                break;
            case "cloud":
                float s = r.Width / 190;
                using (SKPath foot = Oval(x, r.Bottom - 24 * s, 92 * s, 24 * s), left = Oval(x - 32 * s, r.Bottom - 42 * s, 40 * s, 30 * s),
                    right = Oval(x + 26 * s, r.Bottom - 50 * s, 46 * s, 36 * s), lower = foot.Union(left), cloud = lower.Union(right))
                    Carving.Board(c, cloud, Tone, 4, r.Top, r.Bottom);
                break;
            default: throw new ContentException($"no scenery is '{Of}'; there are sails, tower, beam, wave, cloud");
        }
    }
}
