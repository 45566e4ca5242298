using SkiaSharp;

namespace Thornvale.Client.Services.Formatting;

public static class StringExtensions
{
    public const string STAR_IMAGE = "<sprite name=\"star\">";

    /// <param name="color">With its number sign.</param>
    public static string ColorText(this string value, string color) => $"<color={color}>{value}</color>";
    public static string ColorText(this string value, SKColor color) => value.ColorText($"#{color.Red:X2}{color.Green:X2}{color.Blue:X2}");
}
