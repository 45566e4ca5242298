using System.Text.Json;

namespace Thornvale.Stage;

/// <summary>Sounds and music. Their notes hold the rate, the channels and the length.</summary>
public sealed class SoundReader : IAssetReader
{
    /// <summary>Samples a second, channels, and samples of one channel.</summary>
    public sealed record Measures(int Rate, int Channels, int Length);

    static readonly JsonSerializerOptions Json = new(JsonSerializerDefaults.Web);

    public string Kind => "sound";
    public Type Type => typeof(SoundClip);

    public object Read(Bundle bundle, string name)
    {
        var measures = JsonSerializer.Deserialize<Measures>(bundle.Note(Kind, name), Json)!;
        var parts = Adpcm.Decode(bundle.Read(Kind, name), measures.Channels, measures.Length * measures.Channels);
        return new SoundClip(name, parts, measures.Length, measures.Rate, measures.Channels);
    }
}
