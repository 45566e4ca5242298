using System.Globalization;

namespace Thornvale.Client.Analytics;

/// <summary>One thing that happened, as named properties that keep their order. Numbers and yes/no travel as texts.</summary>
public sealed class AnalyticsEvent
{
    public OrderedDictionary<string, object?> Properties { get; } = [];

    public string Name => GetText("Event_name", "undefined");
    public string Category => GetText("Event_category", "undefined");

    /// <param name="otherwise">For a property that is missing or no text.</param>
    public string GetText(string key, string otherwise = "") => Properties.GetValueOrDefault(key) as string ?? otherwise;

    /// <summary>A property is never replaced: adding one twice fails.</summary>
    public AnalyticsEvent AddParam(string key, string? value) => Add(key, value);
    public AnalyticsEvent AddParam(string key, int value) => Add(key, value.ToString(CultureInfo.InvariantCulture));
    public AnalyticsEvent AddParam(string key, long value) => Add(key, value.ToString(CultureInfo.InvariantCulture));
    public AnalyticsEvent AddParam(string key, bool value) => Add(key, value ? "true" : "false");
    public AnalyticsEvent AddParam(string key, float value) => Add(key, value.ToString(CultureInfo.InvariantCulture));
    /// <summary>By name.</summary>
    public AnalyticsEvent AddParam<T>(string key, T value) where T : struct, Enum => Add(key, value.ToString());
    /// <summary>Lists, maps and records stay what they are.</summary>
    public AnalyticsEvent AddParam(string key, object? value) => Add(key, value);

    /// <summary>Left out when there is nothing to say.</summary>
    public AnalyticsEvent AddParamIfSet(string key, object? value) => value is null or "" ? this : Add(key, value);

    AnalyticsEvent Add(string key, object? value)
    {
        Properties.Add(key, value);
        return this;
    }
}
