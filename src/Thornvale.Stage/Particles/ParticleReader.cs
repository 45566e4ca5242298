using System.Text.Json;

namespace Thornvale.Stage;

/// <summary>Effects. Their pictures lie in the same bundle.</summary>
public sealed class ParticleReader : IAssetReader
{
    static readonly SpriteReader Pictures = new();
    static readonly StripReader Strips = new();

    public string Kind => "particles";
    public Type Type => typeof(ParticleEffect);

    public object Read(Bundle bundle, string name)
    {
        var effect = JsonSerializer.Deserialize<ParticleEffect>(bundle.Read(Kind, name), ParticleEffect.Json)!;
        return effect with
        {
            Strips = [.. effect.Strips.Select(s => s with { Frames = ((Strip)Strips.Read(bundle, s.Strip)).Frames })],
            Sprites = effect.Showers.SelectMany(s => s.Pictures).Distinct().ToDictionary(p => p, p => (Sprite)Pictures.Read(bundle, p)),
        };
    }
}
