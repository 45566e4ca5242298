/*
 * Reads a JSON object into a dictionary that may already hold entries. CanConvert picks the map
 * types this suits, and ReadJson then walks the object property by property, turning each name
 * into a key and either filling the entry's present object or storing a new one. The reader steps
 * come from JsonExtensions, which skip comments and throw when the text ends early.
 */
using System.Collections;
using Newtonsoft.Json.Serialization;

namespace Thornvale.Core.Model.Json;

/// <summary>For a map whose entries are merged one by one: an entry that exists keeps its object, and what the JSON doesn't name stays as it is.</summary>
public sealed class DictionaryMergeConverter : JsonConverter
{
    static readonly IContractResolver DefaultResolver = JsonSerializer.Create().ContractResolver;

    public override bool CanWrite => false;

    /// <summary>
    /// Values must be containers, because only an object, list or map can be filled in place: a map
    /// from string to int is refused.
    /// </summary>
    public override bool CanConvert(Type objectType) =>
        objectType.GetDictionaryKeyValueType() is var (key, value)
        && DefaultResolver.ResolveContract(key) is JsonPrimitiveContract
        && DefaultResolver.ResolveContract(value) is JsonContainerContract;

    public override object? ReadJson(JsonReader reader, Type objectType, object? existingValue, JsonSerializer serializer)
    {
        if (reader.MoveToContentAndAssert().TokenType == JsonToken.Null)
            return null;
        if (reader.TokenType != JsonToken.StartObject)
            throw new JsonSerializationException($"Unexpected token {reader.TokenType}");
        // Without an existing map the contract creates one, so the map type needs a default
        // constructor.
        var map = (IDictionary)(existingValue ?? serializer.ContractResolver.ResolveContract(objectType).DefaultCreator!());
        var (keyType, valueType) = objectType.GetDictionaryKeyValueType() ?? throw new JsonSerializationException($"{objectType} is no map.");
        while (reader.ReadToContentAndAssert().TokenType != JsonToken.EndObject)
        {
            if (reader.TokenType != JsonToken.PropertyName)
                throw new JsonSerializationException($"Unexpected token {reader.TokenType}");
            var name = (string)reader.Value!;
            var key = keyType == typeof(string) ? name : Convert.ChangeType(name, keyType, serializer.Culture);
            reader.ReadToContentAndAssert();
            // Populate needs an object to fill, so a missing key or a stored null takes the other
            // branch. A JSON null goes there too and overwrites the entry with null.
            if (map.Contains(key) && map[key] is { } value && reader.TokenType != JsonToken.Null)
                serializer.Populate(reader, value);
            else
                map[key] = serializer.Deserialize(reader, valueType);
        }
        return map;
    }

    public override void WriteJson(JsonWriter writer, object? value, JsonSerializer serializer) => throw new NotImplementedException();
}
