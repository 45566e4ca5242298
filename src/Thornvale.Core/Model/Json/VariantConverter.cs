using Newtonsoft.Json.Linq;

namespace Thornvale.Core.Model.Json;

/// <summary>Reads an object whose class depends on its own members. Each object is read as a new one.</summary>
public abstract class VariantConverter<T> : JsonConverter where T : class
{
    /// <summary>Where each member stood would take as much memory as the members.</summary>
    static readonly JsonLoadSettings Plain = new() { LineInfoHandling = LineInfoHandling.Ignore };

    public sealed override bool CanWrite => false;

    public sealed override bool CanConvert(Type objectType) => typeof(T).IsAssignableFrom(objectType);

    public sealed override object? ReadJson(JsonReader reader, Type objectType, object? existingValue, JsonSerializer serializer)
    {
        if (reader.TokenType == JsonToken.Null)
            return null;
        var json = JObject.Load(reader, Plain);
        var item = Create(json, objectType);
        using var content = json.CreateReader();
        serializer.Populate(content, item);
        return item;
    }

    public sealed override void WriteJson(JsonWriter writer, object? value, JsonSerializer serializer) => throw new NotImplementedException();

    /// <summary>An empty instance of the class that the members ask for.</summary>
    protected abstract T Create(JObject json, Type declaredType);

    /// <summary>The text of the member that selects the class.</summary>
    protected static string Discriminator(JObject json, string name) =>
        json[name]?.ToString() ?? throw new JsonSerializationException($"A {typeof(T).Name} has no member \"{name}\".");
}
