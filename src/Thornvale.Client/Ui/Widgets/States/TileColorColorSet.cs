using SkiaSharp;

namespace Thornvale.Client.Ui.Widgets;

/// <summary>A colour for each tile colour; a layout file can give others: <c>&lt;TileColorColorSet id="colors" tileColorRed="#ff8a80"/&gt;</c>.</summary>
public sealed class TileColorColorSet
{
    public SKColor TileColorRed { get; set; } = new(0xfff0382f);
    public SKColor TileColorGreen { get; set; } = new(0xff35b83a);
    public SKColor TileColorBlue { get; set; } = new(0xff1f86ee);
    public SKColor TileColorYellow { get; set; } = new(0xfff9b316);
    public SKColor TileColorPurple { get; set; } = new(0xffa53be6);
    public SKColor TileColorNeutral { get; set; } = new(0xff9d97a8);

    public SKColor GetColor(TileColor color) => color switch
    {
        TileColor.RED => TileColorRed,
        TileColor.GREEN => TileColorGreen,
        TileColor.BLUE => TileColorBlue,
        TileColor.YELLOW => TileColorYellow,
        TileColor.PURPLE => TileColorPurple,
        TileColor.NEUTRAL => TileColorNeutral,
        _ => SKColors.White,
    };
}
