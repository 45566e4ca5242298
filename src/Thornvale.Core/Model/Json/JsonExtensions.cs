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
}
