namespace Thornvale.Core.Model.State;

/// <summary>
/// Reads a part of the gamestate that is never replaced: the JSON is read whole and then handed to the part that is there,
/// so that everybody who holds the part sees the change, and a reply that breaks off leaves it as it was.
/// </summary>
abstract class PartConverter<TPart, TJson> : JsonConverter where TPart : class where TJson : class
{
    public sealed override bool CanConvert(Type objectType) => typeof(TPart).IsAssignableFrom(objectType);

    public sealed override object? ReadJson(JsonReader reader, Type objectType, object? existingValue, JsonSerializer serializer)
    {
        var json = serializer.Deserialize<TJson>(reader);
        if (json != null && existingValue is TPart part) Fill(part, json);
        return existingValue;
    }

    public sealed override void WriteJson(JsonWriter writer, object? value, JsonSerializer serializer) =>
        serializer.Serialize(writer, value is TPart part ? ToJson(part) : null);

    protected abstract void Fill(TPart part, TJson json);
    protected abstract TJson ToJson(TPart part);
}
