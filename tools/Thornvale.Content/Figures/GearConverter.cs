using System.Text.Json;
using System.Text.Json.Serialization;

namespace Thornvale.Content.Figures;

sealed class GearConverter : JsonConverter<Gear>
{
    public override Gear Read(ref Utf8JsonReader reader, Type type, JsonSerializerOptions options) => Gear.Parse(reader.GetString()!);
    public override void Write(Utf8JsonWriter writer, Gear value, JsonSerializerOptions options) => throw new NotSupportedException();
}
