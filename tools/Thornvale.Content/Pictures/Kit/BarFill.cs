namespace Thornvale.Content.Pictures;

/// <summary>What runs through a bar, with its line of gloss.</summary>
public sealed class BarFill : Picture
{
    public required Tone Tone { get; set; }

    protected override void Draw(SKCanvas c, SKRect r)
    {
        using var shape = Round(r, r.Height / 2);
        c.Paint(shape, Down(r, Tone.Light, Tone.Mid, Tone.Mid, Tone.Dark));
        c.Paint(Box(r.Left + r.Height * .3f, r.Top + r.Height * .14f, r.Width - r.Height * .6f, r.Height * .22f), 3, Fill(SKColors.White.A(.42f)));
    }
}
