namespace Thornvale.Content.Pictures;

/// <summary>Three threads of light that run up side by side and wind around each other, from the lower left to the upper right.</summary>
public sealed class Strand : Picture
{
    public required Tone Tone { get; set; }

    protected override void Draw(SKCanvas c, SKRect r)
    {
        foreach (var sway in (float[])[-46, 46, 0])
        {
            using var thread = Svg($"M{r.Left},{r.Bottom} C{r.Left + sway},{r.Bottom - r.Height * .3f} {r.Left + sway},{r.Bottom - r.Height * .36f} {r.MidX},{r.MidY} " +
                $"S{r.Right - sway * .7f},{r.Top + r.Height * .3f} {r.Right},{r.Top}");
            var isMiddle = sway == 0;
            if (isMiddle)
            {
                c.Paint(thread, Line(Tone.Mid.A(.6f), 44, 16));
                c.Paint(thread, Line(Tone.Dark.A(.8f), 17, 2));
            }
            c.Paint(thread, Line(Tone.Mid, isMiddle ? 12 : 5, 1));
            c.Paint(thread, Line(Tone.Light.Up(.6f), isMiddle ? 6 : 2));
        }
    }
}
