namespace Thornvale.Core.Model.Json;

/// <summary>Steps through JSON that fail with a clear error instead of running past the end.</summary>
public static class JsonExtensions
{
    public static JsonReader ReadAndAssert(this JsonReader reader)
    {
        ArgumentNullException.ThrowIfNull(reader);
        return reader.Read() ? reader : throw new JsonReaderException("Unexpected end of JSON stream.");
    }

    /// <summary>Leaves the reader on content: starts it if needed and skips comments.</summary>
    public static JsonReader MoveToContentAndAssert(this JsonReader reader)
    {
        ArgumentNullException.ThrowIfNull(reader);
        if (reader.TokenType == JsonToken.None)
            reader.ReadAndAssert();
        while (reader.TokenType == JsonToken.Comment)
            reader.ReadAndAssert();
        return reader;
    }

    public static JsonReader ReadToContentAndAssert(this JsonReader reader) => reader.ReadAndAssert().MoveToContentAndAssert();

    /// <summary>Fills an existing object through the converter that applies to its type, which must not put another object in its place.</summary>
    public static void PopulateObjectWithConverter(string value, object target, JsonSerializerSettings? settings)
    {
        ArgumentNullException.ThrowIfNull(value);
        ArgumentNullException.ThrowIfNull(target);
        var serializer = JsonSerializer.CreateDefault(settings);
        var converter = serializer.Converters.FirstOrDefault(candidate => candidate.CanRead && candidate.CanConvert(target.GetType()))
            ?? serializer.ContractResolver.ResolveContract(target.GetType()).Converter;
        using var reader = new JsonTextReader(new StringReader(value));
        if (converter is not { CanRead: true })
            serializer.Populate(reader, target);
        else if (converter.ReadJson(reader.MoveToContentAndAssert(), target.GetType(), target, serializer) != target)
            throw new JsonSerializationException($"Converter {converter} allocated a new object rather than populating the existing object {value}.");
    }
}
