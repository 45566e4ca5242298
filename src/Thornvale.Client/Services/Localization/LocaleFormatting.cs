namespace Thornvale.Client.Services.Localization;

/// <summary>From <paramref name="Threshold"/> on a number is shown divided, followed by <paramref name="Sign"/>.</summary>
public readonly record struct ShortFormattingRule(float Threshold, float Divider, string Sign);

/// <summary>How the current language shortens numbers and writes times, ranges, scopes and percentages.</summary>
public sealed class LocaleFormatting
{
    /// <summary>The largest threshold first.</summary>
    public ShortFormattingRule[] ShortFormatting { get; private set; } = [];
    /// <summary>What follows a number of days, hours, minutes and seconds.</summary>
    public string[] TimeFormats { get; private set; } = [];
    public string RangeFormat { get; private set; } = "{0}-{1}";
    public string ScopeFormat { get; private set; } = "{0}/{1}";
    public string PercentFormat { get; private set; } = "{0}%";

    public void Setup(LocalizationManager texts)
    {
        TimeFormats = [Text("day_short"), Text("hour_short"), Text("minute_short"), Text("second_short")];
        RangeFormat = Text("range");
        ScopeFormat = Text("scope");
        PercentFormat = Text("percent");
        var thousands = new ShortFormattingRule(100_000, 1000, Text("thousand_suffix"));
        var millions = new ShortFormattingRule(1_000_000, 1_000_000, Text("million_suffix"));
        ShortFormatting = texts.GetCultureInfo().TwoLetterISOLanguageName is "en" or "pt"
            ? [new(1e9f, 1e9f, Text("billion_suffix")), millions, thousands]
            : [millions, thousands];

        string Text(string name) => texts.GetText($"locale.format.{name}");
    }
}
