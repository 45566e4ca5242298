namespace Thornvale.Content.Pictures;

/// <summary>Dust or smoke as little cloud boards that drift apart and shrink.</summary>
public sealed class Puff : Effect
{
    protected override void Draw(SKCanvas c, float x, float y, float radius, float t)
    {
        var balls = Enumerable.Range(0, 9).Select(i =>
        {
            var (px, py) = Polar(0, 0, 40 * i + 12, radius * (.1f + (i % 3 == 0 ? .42f : .62f) * Out(t)));
            float size = radius * (i % 2 == 0 ? .36f : .26f) * (t < .3f ? .7f + t : 1.2f - t * .8f);
            return Oval(x + px, y + py * .6f - radius * .16f * t, size, size * .9f);
        }).ToArray();
        using var fade = new SKPaint { Color = SKColors.White.A(Fade(t, .5f)) };
        c.SaveLayer(fade);
        // Together they are one cloud, so no outline runs through it.
        foreach (var ball in balls) c.Paint(ball, Line(Tone.Dark.Down(.2f), radius * .07f));
        foreach (var ball in balls)
        {
            c.Paint(ball, Down(ball.Bounds, Tone.Light, Tone.Mid));
            ball.Dispose();
        }
        c.Restore();
    }
}
