namespace Thornvale.Core.Model.Json;

/// <summary>Reads a map whose keys are names of an enumeration by the same rule as its values: an unknown name is the zero value, not an error.</summary>
sealed class EnumMapConverter<TKey, TValue>(bool replace) : JsonConverter where TKey : struct, Enum
{
    public override bool CanWrite => false;

    public override bool CanConvert(Type objectType) => typeof(IDictionary<TKey, TValue>).IsAssignableFrom(objectType);

    public override object? ReadJson(JsonReader reader, Type objectType, object? existingValue, JsonSerializer serializer)
    {
        if (reader.TokenType == JsonToken.Null)
            return null;
        if (reader.TokenType != JsonToken.StartObject)
            throw new JsonSerializationException($"Unexpected token {reader.TokenType}");
        var map = (replace ? null : existingValue as IDictionary<TKey, TValue>)
            ?? (objectType.IsInterface ? new Dictionary<TKey, TValue>() : (IDictionary<TKey, TValue>)Activator.CreateInstance(objectType)!);
        while (reader.ReadToContentAndAssert().TokenType == JsonToken.PropertyName)
        {
            var key = StringOptionalEnumConverter<TKey>.Parse((string)reader.Value!);
            reader.ReadToContentAndAssert();
            map[key] = serializer.Deserialize<TValue>(reader)!;
        }
        return map;
    }

    public override void WriteJson(JsonWriter writer, object? value, JsonSerializer serializer) => throw new NotImplementedException();
}
