namespace Thornvale.Content.Pictures;

/// <summary>A painted thing comes down on its target, lands in a flash of light, and stands there for a moment.</summary>
public sealed class Strike : Effect
{
    const float Landing = .3f;

    public required string Icon { get; set; }
    public Coat Paint { get; set; } = Tones.Gold;

    /// <summary>Where it comes from, in degrees; -90 is straight from above.</summary>
    public float From { get; set; } = -90;

    /// <summary>How far it still turns on its way, in degrees.</summary>
    public float Swing { get; set; }

    protected override void Draw(SKCanvas c, float x, float y, float radius, float t)
    {
        float way = MathF.Min(1, t / Landing), left = 1 - way * way, after = MathF.Max(0, (t - Landing) / (1 - Landing));
        if (t >= Landing) Flash(c, x, y, radius, after);
        var (px, py) = Polar(x, y, From, radius * .65f * left);
        float size = radius * (1.25f + .15f * left - .1f * MathF.Sin(MathF.PI * MathF.Min(1, after * 4)));
        using var layer = new SKPaint { Color = SKColors.White.A(t == 0 ? .7f : Fade(t, .65f)) };
        c.SaveLayer(layer);
        c.RotateDegrees(Swing * left, x, y);
        using var shape = Signs.At(Icon, px, py, size);
        if (Signs.Find(Icon, px, py, size) == null) Relief.Item(c, Icon, px, py, size, Paint.Tone, second: Paint.In(shape.TightBounds));
        else Relief.Item(c, shape, shape, size, Paint.Tone);
        c.Restore();
    }

    void Flash(SKCanvas c, float x, float y, float radius, float after)
    {
        float light = (1 - after) * (1 - after), reach = radius * (.8f + .6f * Out(after));
        using (var glow = Oval(x, y, reach, reach)) c.Paint(glow, Glow(x, y, reach, SKColors.White.A(light), Tone.Light.A(.8f * light), Tone.Mid.A(0)));
        for (int i = 0; i < 10; i++)
        {
            float a = 36 * i + 9, wide = i % 2 == 0 ? 5 : 3;
            using var ray = Ray(x, y, a - wide, a + wide, reach * (i % 2 == 0 ? 1 : .8f));
            c.Paint(ray, Glow(x, y, reach, Tone.Light.A(.9f * light), Tone.Mid.A(0)));
        }
    }
}
