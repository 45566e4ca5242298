/*
 * Converts TimeSpan values to and from text, with one format and the invariant culture in both
 * directions.
 */
using System.Globalization;

namespace Thornvale.Core.Model.Json;

/// <summary>A time of day as text, such as 7:30:00. A text in another form is midnight.</summary>
public sealed class TimeSpanConverter : JsonConverter
{
    /// <summary>
    /// The backslashes make the colons literal, which custom TimeSpan formats require. A single h
    /// reads one or two digits, so 7:30:00 and 17:30:00 both match.
    /// </summary>
    public const string TimeSpanFormatString = @"h\:mm\:ss";

    public override bool CanConvert(Type objectType) => objectType == typeof(TimeSpan);

    /// <summary>
    /// Only null and text are accepted; a bare number such as 7 throws.
    /// </summary>
    public override object ReadJson(JsonReader reader, Type objectType, object? existingValue, JsonSerializer serializer) => reader.TokenType switch
    {
        JsonToken.Null => TimeSpan.Zero,
        JsonToken.String => TimeSpan.TryParseExact((string)reader.Value!, TimeSpanFormatString, CultureInfo.InvariantCulture, out var time)
            ? time
            : TimeSpan.Zero,
        _ => throw new JsonSerializationException($"Unexpected token {reader.TokenType} in place of a time of day."),
    };

    public override void WriteJson(JsonWriter writer, object? value, JsonSerializer serializer)
    {
        if (value is TimeSpan time)
            writer.WriteValue(time.ToString(TimeSpanFormatString, CultureInfo.InvariantCulture));
    }
}
