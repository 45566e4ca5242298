using System.Text.Json;
using System.Text.Json.Nodes;
using Thornvale.Content.Building;
using Thornvale.Content.Pictures;
using Thornvale.Stage;

namespace Thornvale.Content.Particles;

/// <summary>The effects of "content/particles". They go into the bundle of their pictures; "{tile}" and "{color}" make one for each colour.</summary>
public sealed class ParticleSource : IAssetSource
{
    const string Bundle = "local_particles";

    public IEnumerable<Asset> List(Workshop workshop)
    {
        foreach (var file in workshop.Files("particles"))
            foreach (var (pattern, recipe) in JsonNode.Parse(File.ReadAllBytes(file), documentOptions: Workshop.Json)!.AsObject())
                foreach (var (name, text) in Families.Expand(pattern, recipe!.ToJsonString()))
                {
                    try { JsonSerializer.Deserialize<ParticleEffect>(text, ParticleEffect.Json); }
                    catch (JsonException e) { throw new ContentException($"{file}: {name}: {e.Message}"); }
                    yield return new(Bundle, "particles", name, "json", text, () => new(System.Text.Encoding.UTF8.GetBytes(text)));
                }
    }
}
