namespace Thornvale.Content.Pictures;

/// <summary>A raised sign without a board: arrows, crosses, stars and what stands on buttons.</summary>
public sealed class Sign : Picture
{
    /// <summary>One of the signs, or an icon.</summary>
    public required string Icon { get; set; }
    public SKColor Top { get; set; } = SKColors.White;
    public SKColor Bottom { get; set; } = Palette.Hex(0xd8ccff);
    public SKColor Rim { get; set; } = Palette.Ink;
    public float RimWidth { get; set; } = 4;

    protected override void Draw(SKCanvas c, SKRect r)
    {
        using var shape = Signs.At(Icon, r.MidX, r.MidY, r.Width * .86f);
        Relief.Raised(c, shape, Top, Bottom, Rim, r.Width / 50, RimWidth, .4f);
    }
}
