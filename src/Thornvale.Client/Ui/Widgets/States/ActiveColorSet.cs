using SkiaSharp;

namespace Thornvale.Client.Ui.Widgets;

/// <summary>A colour for what is chosen and one for the rest.</summary>
public sealed class ActiveColorSet
{
    public SKColor Active { get; set; } = Palette.Text;
    public SKColor Inactive { get; set; } = Palette.TextOff;

    public SKColor GetColor(bool forActive) => forActive ? Active : Inactive;
}
