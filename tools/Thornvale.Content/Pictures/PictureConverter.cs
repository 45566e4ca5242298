using System.Text.Json;
using System.Text.Json.Nodes;
using System.Text.Json.Serialization;

namespace Thornvale.Content.Pictures;

/// <summary>Reads a recipe: its "draw" names the class, the other members fill the properties.</summary>
public sealed class PictureConverter : JsonConverter<Picture>
{
    static readonly Dictionary<string, Type> Kinds = typeof(Picture).Assembly.GetTypes().Where(t => !t.IsAbstract && t.IsSubclassOf(typeof(Picture)))
        .ToDictionary(t => t.Name, StringComparer.OrdinalIgnoreCase);

    /// <summary>Whether recipes that are drawn this way become strips of frames.</summary>
    public static bool IsStrip(string? draw) => draw != null && Kinds.TryGetValue(draw, out var kind) && kind.IsSubclassOf(typeof(Effect));

    public override Picture Read(ref Utf8JsonReader reader, Type type, JsonSerializerOptions options)
    {
        var members = JsonNode.Parse(ref reader)!.AsObject();
        var draw = (string?)members["draw"] ?? "";
        if (!Kinds.TryGetValue(draw, out var kind)) throw new ContentException($"nothing draws '{draw}'; there are {string.Join(", ", Kinds.Keys.Order())}");
        members.Remove("draw");
        return (Picture)members.Deserialize(kind, options)!;
    }

    public override void Write(Utf8JsonWriter writer, Picture value, JsonSerializerOptions options) => throw new NotSupportedException();
}
