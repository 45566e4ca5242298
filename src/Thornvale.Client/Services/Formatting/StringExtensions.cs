using System.Globalization;
using SkiaSharp;

namespace Thornvale.Client.Services.Formatting;

public static class StringExtensions
{
    public const string DefaultTextColor = "#ECD79B";
    public const string TraitHighlightColor = "#74D565";
    public const string StatsIncreasedTextColor = "#1DFF00";
    public const string StatsDecreasedTextColor = "#FF0000";
    public const string STAR_IMAGE = "<sprite name=\"star\">";

    /// <param name="color">With its number sign.</param>
    public static string ColorText(this string value, string color) => $"<color={color}>{value}</color>";
    public static string ColorText(this string value, SKColor color) => value.ColorText($"#{color.Red:X2}{color.Green:X2}{color.Blue:X2}");

    /// <summary>Shows whether a stat stands below or above its base.</summary>
    public static string ColorHeroStat(this string value, int baseValue, int currentValue) =>
        value.ColorText(currentValue < baseValue ? StatsDecreasedTextColor : currentValue > baseValue ? StatsIncreasedTextColor : DefaultTextColor);

    public static string UppercaseFirst(this string? s) => string.IsNullOrEmpty(s) ? "" : char.ToUpper(s[0], CultureInfo.CurrentCulture) + s[1..];
    public static bool IsNullOrEmpty(this string? text) => string.IsNullOrEmpty(text);

    /// <summary>Nothing to look for is found everywhere, and everything is found in nothing: an empty filter or name never hides.</summary>
    public static bool Contains(string? source, string? toCheck, StringComparison comparison) =>
        string.IsNullOrEmpty(toCheck) || string.IsNullOrEmpty(source) || source.Contains(toCheck, comparison);

    public static string ConditionalTrimEnd(this string s, string ending) => s.EndsWith(ending, StringComparison.OrdinalIgnoreCase) ? s[..^ending.Length] : s;
}
