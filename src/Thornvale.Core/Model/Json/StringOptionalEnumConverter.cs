using System.Globalization;

namespace Thornvale.Core.Model.Json;

/// <summary>
/// Reads an enumeration by name (in any letter case) or number and writes its name.
/// Whatever it can't read becomes the zero value, so that a name the server adds tomorrow breaks nothing today.
/// </summary>
public sealed class StringOptionalEnumConverter<T> : JsonConverter where T : struct, Enum
{
    /// <summary>Every value by its name, boxed once: a configuration holds a hundred thousand of them.</summary>
    static readonly Dictionary<string, object> Names = CreateNames();

    public override bool CanConvert(Type objectType) => objectType.IsEnum;

    public override void WriteJson(JsonWriter writer, object? value, JsonSerializer serializer) => writer.WriteValue(value?.ToString());

    public override object? ReadJson(JsonReader reader, Type objectType, object? existingValue, JsonSerializer serializer) => reader.TokenType switch
    {
        JsonToken.String => Names.TryGetValue((string)reader.Value!, out var named) ? named : Parse((string)reader.Value!),
        JsonToken.Integer => FromNumber(reader.Value!),
        JsonToken.Null when Nullable.GetUnderlyingType(objectType) != null => null,
        JsonToken.StartObject or JsonToken.StartArray => Skip(reader),
        _ => default(T),
    };

    public static T Parse(string? text) => Enum.TryParse<T>(text, ignoreCase: true, out var value) ? value : default;

    static Dictionary<string, object> CreateNames()
    {
        var names = new Dictionary<string, object>(StringComparer.OrdinalIgnoreCase);
        foreach (var name in Enum.GetNames<T>())
            names.TryAdd(name, Enum.Parse<T>(name));
        return names;
    }

    static T FromNumber(object number)
    {
        var text = Convert.ToString(number, CultureInfo.InvariantCulture);
        return int.TryParse(text, NumberStyles.Integer, CultureInfo.InvariantCulture, out var value) ? (T)Enum.ToObject(typeof(T), value) : default;
    }

    /// <summary>The reader must stand at the end of the value, or the next member would be read from its inside.</summary>
    static T Skip(JsonReader reader)
    {
        reader.Skip();
        return default;
    }
}
