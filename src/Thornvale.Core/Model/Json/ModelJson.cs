using System.Globalization;
using Newtonsoft.Json.Serialization;

namespace Thornvale.Core.Model.Json;

/// <summary>
/// How the model and the protocol are read, written and merged: the one place for these settings.
/// Members are filled in place: objects member by member, lists appended, arrays replaced, maps by key.
/// A text that can't be read ends in a <see cref="JsonException"/>, whatever is wrong with it.
/// </summary>
public static class ModelJson
{
    /// <summary>A reply never nests deeper; a hostile one fails before it can exhaust the stack.</summary>
    const int MaxDepth = 64;

    public static JsonSerializerSettings Settings { get; } = new()
    {
        ContractResolver = ModelContractResolver.Instance,
        Culture = CultureInfo.InvariantCulture,
        DateParseHandling = DateParseHandling.None,
        MetadataPropertyHandling = MetadataPropertyHandling.Ignore,
        TypeNameHandling = TypeNameHandling.None,
        MaxDepth = MaxDepth,
    };

    static readonly JsonSerializer Serializer = JsonSerializer.Create(Settings);

    public static string Write(object? value) => JsonConvert.SerializeObject(value, Settings);

    /// <summary>For long texts that nobody needs in one piece.</summary>
    public static void Write(object? value, TextWriter writer) => Serializer.Serialize(writer, value);

    public static T? Read<T>(string json) => (T?)Guarded(json, reader => Serializer.Deserialize(reader, typeof(T)));

    /// <summary>Merges the JSON into an object that lives on, so that references to it and to its parts stay valid.</summary>
    public static void Populate(string json, object target) => Guarded(json, reader =>
    {
        Serializer.Populate(reader, target);
        return target;
    });

    /// <summary>
    /// Finds out ahead how types, and all that they hold, are written and read. When the first text of its kind has to wait for that, it takes ten times as long
    /// as the next. Any thread.
    /// </summary>
    public static void Prepare(IEnumerable<Type> types)
    {
        var (known, waiting) = (new HashSet<Type>(), new Stack<Type>(types));
        while (waiting.TryPop(out var type))
        {
            if (!known.Add(type)) continue;
            Type?[] held = Settings.ContractResolver!.ResolveContract(type) switch
            {
                JsonObjectContract record => [.. record.Properties.Select(property => property.PropertyType)],
                JsonArrayContract list => [list.CollectionItemType],
                JsonDictionaryContract map => [map.DictionaryValueType],
                _ => [],
            };
            foreach (var part in held.OfType<Type>()) waiting.Push(part);
        }
    }

    static object? Guarded(string json, Func<JsonReader, object?> read)
    {
        using var reader = new JsonTextReader(new StringReader(json));
        try
        {
            var value = read(reader);
            while (reader.Read())
            {
                if (reader.TokenType != JsonToken.Comment)
                    throw new JsonSerializationException("Additional text found in JSON string after finishing deserializing object.");
            }
            return value;
        }
        catch (Exception e) when (e is not JsonException)
        {
            throw new JsonSerializationException(e.Message, e);
        }
    }
}
