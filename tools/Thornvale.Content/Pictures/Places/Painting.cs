namespace Thornvale.Content.Pictures;

/// <summary>A portrait in a gilded frame, which is oval or has corners.</summary>
public sealed class Painting : Picture
{
    public required string Icon { get; set; }
    public required Tone Tone { get; set; }
    public SKColor[] Ground { get; set; } = [Palette.Hex(0x5c4458), Palette.Hex(0x38203c)];
    public bool Oval { get; set; }

    protected override void Draw(SKCanvas c, SKRect r)
    {
        new Plate
        {
            Radius = Oval ? r.Width / 2 : 16, Ground = Ground, Shadow = 14, Rim = 34, RimColor = Palette.Hex(0x2c0c20),
            Line = [Palette.Hex(0xf0c078), Palette.Hex(0x94583c), Palette.Hex(0xd89c5c), Palette.Hex(0x6c3830)], LineWidth = 24,
        }.DrawAt(c, r);
        Relief.Item(c, Icon, r.MidX, r.MidY + 4, r.Width * (Oval ? .58f : .66f), Tone);
    }
}
