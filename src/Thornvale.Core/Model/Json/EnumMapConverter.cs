using System.Collections;

namespace Thornvale.Core.Model.Json;

/// <summary>Reads a map whose keys are names of an enumeration by the same rule as its values: an unknown name is the zero value, not an error.</summary>
sealed class EnumMapConverter(StringOptionalEnumConverter keys, Type valueType, bool replace) : JsonConverter
{
    public override bool CanWrite => false;

    public override bool CanConvert(Type objectType) => objectType.GetDictionaryKeyValueType() is { Key.IsEnum: true };

    public override object? ReadJson(JsonReader reader, Type objectType, object? existingValue, JsonSerializer serializer)
    {
        if (reader.TokenType == JsonToken.Null)
            return null;
        if (reader.TokenType != JsonToken.StartObject)
            throw new JsonSerializationException($"Unexpected token {reader.TokenType}");
        var map = (replace ? null : existingValue as IDictionary) ?? (IDictionary)Activator.CreateInstance(objectType)!;
        while (reader.ReadToContentAndAssert().TokenType == JsonToken.PropertyName)
        {
            var key = keys.Parse((string)reader.Value!);
            reader.ReadToContentAndAssert();
            map[key] = serializer.Deserialize(reader, valueType);
        }
        return map;
    }

    public override void WriteJson(JsonWriter writer, object? value, JsonSerializer serializer) => throw new NotImplementedException();
}
