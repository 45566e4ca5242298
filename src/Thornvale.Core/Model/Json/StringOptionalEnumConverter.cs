using System.Globalization;

namespace Thornvale.Core.Model.Json;

/// <summary>
/// Reads an enumeration by name (in any letter case) or number and writes its name.
/// Whatever it can't read becomes the zero value, so that a name the server adds tomorrow breaks nothing today.
/// One class serves all enumerations: one for each would have to be compiled while the game starts.
/// </summary>
sealed class StringOptionalEnumConverter(Type type) : JsonConverter
{
    /// <summary>Every value by its name, boxed once: a configuration holds a hundred thousand of them.</summary>
    readonly Dictionary<string, object> _names = CreateNames(type);
    readonly object _zero = Enum.ToObject(type, 0);

    public override bool CanConvert(Type objectType) => objectType.IsEnum;

    public override void WriteJson(JsonWriter writer, object? value, JsonSerializer serializer) => writer.WriteValue(value?.ToString());

    public override object? ReadJson(JsonReader reader, Type objectType, object? existingValue, JsonSerializer serializer) => reader.TokenType switch
    {
        JsonToken.String => Parse((string)reader.Value!),
        JsonToken.Integer => FromNumber(reader.Value!),
        JsonToken.Null when Nullable.GetUnderlyingType(objectType) != null => null,
        JsonToken.StartObject or JsonToken.StartArray => Skip(reader),
        _ => _zero,
    };

    public object Parse(string text) => _names.TryGetValue(text, out var named) ? named : Enum.TryParse(type, text, ignoreCase: true, out var value) ? value : _zero;

    static Dictionary<string, object> CreateNames(Type type)
    {
        var names = new Dictionary<string, object>(StringComparer.OrdinalIgnoreCase);
        foreach (var name in Enum.GetNames(type))
            names.TryAdd(name, Enum.Parse(type, name));
        return names;
    }

    object FromNumber(object number)
    {
        var text = Convert.ToString(number, CultureInfo.InvariantCulture);
        return int.TryParse(text, NumberStyles.Integer, CultureInfo.InvariantCulture, out var value) ? Enum.ToObject(type, value) : _zero;
    }

    /// <summary>The reader must stand at the end of the value, or the next member would be read from its inside.</summary>
    object Skip(JsonReader reader)
    {
        reader.Skip();
        return _zero;
    }
}
