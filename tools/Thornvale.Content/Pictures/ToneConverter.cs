using System.Text.Json;
using System.Text.Json.Serialization;

namespace Thornvale.Content.Pictures;

/// <summary>A tone in a recipe: its name, one colour, or light, plain and dark: "gold", "#c9304a", "#b4f582 #36ac40 #0c5a26".</summary>
public sealed class ToneConverter : JsonConverter<Tone>
{
    public override Tone Read(ref Utf8JsonReader reader, Type type, JsonSerializerOptions options) => Parse(reader.GetString()!);

    public static Tone Parse(string text)
    {
        var words = text.Split(' ');
        return words.Length == 3 ? new(SKColor.Parse(words[0]), SKColor.Parse(words[1]), SKColor.Parse(words[2])) : Tones.Get(words[0]);
    }

    public override void Write(Utf8JsonWriter writer, Tone value, JsonSerializerOptions options) => throw new NotSupportedException();
}
