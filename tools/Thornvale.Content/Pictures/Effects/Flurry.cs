namespace Thornvale.Content.Pictures;

/// <summary>Painted cut-outs that burst outwards and turn: flames, leaves, drops.</summary>
public sealed class Flurry : Effect
{
    public required string Icon { get; set; }
    public int Count { get; set; } = 7;

    /// <summary>How far a cut-out turns on its way, in degrees.</summary>
    public float Spin { get; set; } = 120;

    protected override void Draw(SKCanvas c, float x, float y, float radius, float t)
    {
        float fade = Fade(t, .55f), way = Out(t);
        using (var glow = Oval(x, y, radius, radius))
            c.Paint(glow, Glow(x, y, radius * (.4f + .6f * way), Tone.Light.A(.75f * (1 - t)), Tone.Mid.A(.3f * (1 - t)), Tone.Mid.A(0)));
        using var layer = new SKPaint { Color = SKColors.White.A(fade) };
        c.SaveLayer(layer);
        for (int i = 0; i < Count; i++)
        {
            float a = 360f / Count * i - 90 + way * 40, size = radius * (.34f + .12f * (i % 2)) * (t < .25f ? .5f + 2 * t : 1.15f - .6f * t);
            var (px, py) = Polar(x, y, a, radius * (.16f + .66f * way));
            var turn = SKMatrix.CreateRotationDegrees(Spin * way * (i % 2 == 0 ? 1 : -1) + i * 25, px, py);
            using var shape = Signs.At(Icon, px, py, size);
            using var turned = shape.Map(turn);
            c.Paint(turned, Line(Tone.Dark.Down(.35f), radius * .055f));
            c.Paint(turned, Down(turned.Bounds, Tone.Light.Up(.4f), Tone.Mid));
        }
        c.Restore();
    }
}
