/*
 * Converts JSON numbers to integer types for ModelContractResolver, with a short path for int and
 * a plain serializer for the rest.
 */
using System.Globalization;

namespace Thornvale.Core.Model.Json;

/// <summary>Reads integers from JSON numbers only: a text that holds digits is a mistake of the sender, not a number.</summary>
public sealed class StrictIntConverter : JsonConverter
{
    /// <summary>
    /// Has none of the model's converters: handing the value back to the calling serializer would
    /// lead straight into ReadJson again.
    /// </summary>
    readonly JsonSerializer _plain = JsonSerializer.Create(new JsonSerializerSettings { Culture = CultureInfo.InvariantCulture });

    public override bool CanWrite => false;

    public override bool CanConvert(Type objectType) => objectType.IsIntegerType();

    public override object? ReadJson(JsonReader reader, Type objectType, object? existingValue, JsonSerializer serializer)
    {
        // The cast back proves that the number fits: 3000000000 is no int and goes on to _plain,
        // which rejects it.
        if (reader.TokenType == JsonToken.Integer && reader.Value is long number && objectType == typeof(int) && number == (int)number)
            return (int)number;
        if (reader.TokenType is JsonToken.Integer or JsonToken.Float or JsonToken.Null)
            return _plain.Deserialize(reader, objectType);
        throw new JsonSerializationException($"Token \"{reader.Value}\" of type {reader.TokenType} was not a JSON integer");
    }

    public override void WriteJson(JsonWriter writer, object? value, JsonSerializer serializer) => throw new NotImplementedException();
}
