using System.Globalization;
using System.Text;

namespace Thornvale.Client.Services.Formatting;

/// <summary>Durations and dates as the player sees them. A time stamp is in Unix seconds.</summary>
public static class TimeFormatExtensions
{
    const long SecondsOfDay = 86_400;

    /// <summary>90,061 seconds with at most two parts: "1d 1h".</summary>
    public static string FormatAsTimer(this LocalizationManager texts, long seconds, int maxValues) =>
        seconds.ToTimer(maxValues, texts.LocaleFormatting.TimeFormats);
    public static string ToTimer(this long seconds, int maxValues, string[] timeFormats) => TimeSpan.FromSeconds(seconds).ToTimer(maxValues, timeFormats);

    public static string ToTimer(this TimeSpan time, int maxValues, string[] timeFormats)
    {
        int[] values = [time.Days, time.Hours, time.Minutes, time.Seconds];
        var text = new StringBuilder();
        for (int i = 0, written = 0; i < values.Length && written < maxValues; i++)
        {
            if (values[i] < 1 && (written == 0 || written == maxValues - 1))
            {
                if (written == 0) continue;
                break;
            }
            if (written++ > 0) text.Append(' ');
            text.Append(values[i]).Append(timeFormats[i]);
        }
        return text.ToString();
    }

    /// <summary>The minutes and seconds of a clock: "2:05".</summary>
    public static string ToDigitalTimer(this int seconds) => string.Create(CultureInfo.InvariantCulture, $"{seconds / 60 % 60}:{seconds % 60:00}");

    /// <summary>The time alone for today, with the date for other days.</summary>
    public static string FormatAsLocalTime(this LocalizationManager texts, long timestamp, bool timeOnly = false, TimeProvider? clock = null)
    {
        clock ??= TimeProvider.System;
        var (time, now) = (Local(timestamp, clock), clock.GetLocalNow());
        return time.ToString(timeOnly || time.Date == now.Date ? "t" : "g", texts.GetCultureInfo());
    }

    public static string FormatAsPrettyDate(this LocalizationManager texts, long timestamp) =>
        Local(timestamp, TimeProvider.System).ToPrettyDate(texts.GetCultureInfo());
    public static string FormatAsPrettyDateWithTime(this LocalizationManager texts, long timestamp) =>
        Local(timestamp, TimeProvider.System).ToPrettyDateWithTime(texts.GetCultureInfo());
    /// <summary>The day, the month's name and the year, in the order of the player's language: the long date of his culture without its weekday.</summary>
    public static string ToPrettyDate(this DateTimeOffset date, CultureInfo culture) =>
        date.ToString(culture.DateTimeFormat.LongDatePattern.Replace("dddd", "").Trim(' ', ','), culture);
    public static string ToPrettyDateWithTime(this DateTimeOffset date, CultureInfo culture) => $"{date.ToPrettyDate(culture)}, {date.ToString("t", culture)}";

    public static string FormatAsDaysTimeout(this LocalizationManager texts, long seconds) =>
        seconds < SecondsOfDay ? texts.GetText("global.labels.less_than_day") : texts.GetText("global.labels.days", seconds / SecondsOfDay);

    static DateTimeOffset Local(long timestamp, TimeProvider clock) =>
        TimeZoneInfo.ConvertTime(DateTimeOffset.FromUnixTimeSeconds(timestamp), clock.LocalTimeZone);
}

public static class DaytimeHelper
{
    /// <summary>A date as one number: 20260307.</summary>
    public static int FromDateTimeOffset(DateTimeOffset date) => date.Year * 10_000 + date.Month * 100 + date.Day;
}
