using System.Text.Json;
using System.Text.Json.Serialization;

namespace Thornvale.Content.Pictures;

/// <summary>A colour in a recipe, such as "#c9304a" or, with its alpha first, "#80c9304a".</summary>
public sealed class ColorConverter : JsonConverter<SKColor>
{
    public override SKColor Read(ref Utf8JsonReader reader, Type type, JsonSerializerOptions options) =>
        SKColor.TryParse(reader.GetString(), out var color) ? color : throw new JsonException($"'{reader.GetString()}' is no colour");

    public override void Write(Utf8JsonWriter writer, SKColor value, JsonSerializerOptions options) => throw new NotSupportedException();
}
