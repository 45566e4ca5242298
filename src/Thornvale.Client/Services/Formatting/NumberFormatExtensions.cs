using System.Globalization;
using SkiaSharp;

namespace Thornvale.Client.Services.Formatting;

/// <summary>Every number that the player sees, in the digits and separators of the current language.</summary>
public static class NumberFormatExtensions
{
    public static string FormatAsNumber(this LocalizationManager texts, int value, bool withSign = false) =>
        Sign(texts, withSign && value > 0) + value.ToString("N0", texts.GetCultureInfo());
    public static string FormatAsNumber(this LocalizationManager texts, float value, bool withSign = false) =>
        Sign(texts, withSign && value > 0) + value.ToGroupedNumber(texts.GetCultureInfo());
    public static string ToGroupedNumber(this float value, CultureInfo culture) => value.ToGroupedNumber(0, culture);
    /// <summary>A half is rounded away from zero, which the standard pattern does not do for every half.</summary>
    public static string ToGroupedNumber(this float value, int precision, CultureInfo culture) =>
        Math.Round((double)value, precision, MidpointRounding.AwayFromZero).ToString($"N{precision}", culture);

    public static string FormatAsRawNumber(this LocalizationManager texts, int value, bool withSign = false) =>
        value.ToString(withSign ? "+#;-#;0" : "G", texts.GetCultureInfo());
    public static string FormatAsRawNumber(this LocalizationManager texts, float value, bool withSign = false) =>
        value.ToString(withSign ? "+#;-#;0" : "G", texts.GetCultureInfo());
    public static string FormatAsRawNumberWithPercent(this LocalizationManager texts, int value) => texts.Percent(texts.FormatAsRawNumber(value));

    /// <summary>123,456 becomes 123K.</summary>
    public static string FormatAsShortNumber(this LocalizationManager texts, int value, bool withSign = false) =>
        Sign(texts, withSign && value > 0) + value.ToShortNumber(texts.GetCultureInfo(), texts.LocaleFormatting);
    public static string FormatAsShortNumber(this LocalizationManager texts, float value) =>
        value.ToShortNumber(texts.GetCultureInfo(), texts.LocaleFormatting);
    public static string ToShortNumber(this int value, CultureInfo culture, LocaleFormatting formatting) =>
        Shorten(value, culture, formatting.ShortFormatting, quotient => quotient < 100 ? "#,###.#" : "#,###") ?? value.ToString("N0", culture);
    public static string ToShortNumber(this float value, CultureInfo culture, LocaleFormatting formatting) =>
        Shorten(value, culture, formatting.ShortFormatting, _ => "#,###.##") ?? value.ToGroupedNumber(culture);

    /// <summary>Like a short number, but never more than the player has.</summary>
    public static string FormatAsCurrency(this LocalizationManager texts, int value) => value.ToShortNumberDown(texts.GetCultureInfo(), texts.LocaleFormatting);
    public static string FormatAsCurrency(this LocalizationManager texts, int value, SKColor color) => texts.FormatAsCurrency(value).ColorText(color);
    public static string ToShortNumberDown(this int value, CultureInfo culture, LocaleFormatting formatting)
    {
        foreach (var rule in formatting.ShortFormatting)
            if (rule.Threshold <= Math.Abs((double)value)) // exactly, or 999,999,999 would be .9 billions
                return ((float)Math.Floor(value / (double)rule.Divider * 10) / 10).ToString("#,###.#", culture) + rule.Sign;
        return value.ToString("N0", culture);
    }

    public static string FormatAsScope(this LocalizationManager texts, int currentValue, int maxValue) =>
        texts.Scope(texts.FormatAsNumber(currentValue), texts.FormatAsNumber(maxValue));
    public static string FormatAsScope(this LocalizationManager texts, int currentValue, int maxValue, SKColor fontColor) =>
        texts.Scope(texts.FormatAsNumber(currentValue).ColorText(fontColor), texts.FormatAsNumber(maxValue));
    public static string FormatAsCurrencyScope(this LocalizationManager texts, int value, int maxValue) =>
        texts.Scope(texts.FormatAsCurrency(value), texts.FormatAsNumber(maxValue));
    public static string FormatAsCurrencyScope(this LocalizationManager texts, int value, int maxValue, SKColor fontCurrentColor, SKColor fontMaxColor) =>
        texts.Scope(texts.FormatAsCurrency(value, fontCurrentColor), texts.FormatAsNumber(maxValue).ColorText(fontMaxColor));
    public static string FormatAsRange(this LocalizationManager texts, int min, int max) =>
        string.Format(texts.GetCultureInfo(), texts.LocaleFormatting.RangeFormat, texts.FormatAsNumber(min), texts.FormatAsNumber(max));

    /// <param name="percent">A fraction: 0.25 is 25%.</param>
    public static string FormatAsPercent(this LocalizationManager texts, float percent, bool withSign = false) =>
        Sign(texts, withSign && percent > 0) + percent.ToPercent(0, texts);
    /// <summary>The precision counts only for a number that gets a sign.</summary>
    public static string FormatAsPercent(this LocalizationManager texts, float percent, int precision, bool withSign) =>
        withSign && percent > 0 ? Sign(texts, true) + percent.ToPercent(precision, texts) : percent.ToPercent(0, texts);
    static string ToPercent(this float percent, int precision, LocalizationManager texts) =>
        texts.Percent((percent * 100).ToGroupedNumber(precision, texts.GetCultureInfo()));
    public static string FormatDropRate(this LocalizationManager texts, float dropRate) =>
        Math.Abs(dropRate) < .0001f ? "-" : dropRate.ToPercent(1, texts);

    public static string FormatStat(this LocalizationManager texts, StatisticsModification stat) =>
        IsPercentage(stat.Statistics, stat.ModificationType) ? texts.Percent(texts.FormatAsNumber(stat.Value)) : stat.Value.ToString(texts.GetCultureInfo());
    public static string FormatStat(this LocalizationManager texts, Statistics statistics, ModificationType modificationType, int value) =>
        IsPercentage(statistics, modificationType) ? texts.Percent(texts.FormatAsNumber(value)) : value.ToString(texts.GetCultureInfo());
    public static string FormatStat(this LocalizationManager texts, Statistics statistics, ModificationType modificationType, float value, bool withSign) =>
        IsPercentage(statistics, modificationType) ? texts.FormatAsPercent(value / 100, withSign) : texts.FormatAsRawNumber(value, withSign);

    static bool IsPercentage(Statistics statistics, ModificationType modificationType) =>
        modificationType == ModificationType.FACTOR ||
            statistics is Statistics.RESISTANCE or Statistics.ACCURACY or Statistics.CRI_CHANCE or Statistics.CRI_DAMAGE;

    static string? Shorten(float value, CultureInfo culture, ShortFormattingRule[] rules, Func<float, string> pattern)
    {
        foreach (var rule in rules)
            if (rule.Threshold <= Math.Abs(value))
            {
                var quotient = value / rule.Divider;
                return quotient.ToString(pattern(quotient), culture) + rule.Sign;
            }
        return null;
    }

    static string Percent(this LocalizationManager texts, string number) => string.Format(texts.GetCultureInfo(), texts.LocaleFormatting.PercentFormat, number);

    static string Scope(this LocalizationManager texts, string current, string max) =>
        string.Format(texts.GetCultureInfo(), texts.LocaleFormatting.ScopeFormat, current, max);
    static string Sign(LocalizationManager texts, bool shown) => shown ? texts.GetCultureInfo().NumberFormat.PositiveSign : "";
}
