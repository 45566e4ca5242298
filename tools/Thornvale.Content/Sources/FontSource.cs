using System.Text.Json;
using Thornvale.Content.Building;

namespace Thornvale.Content.Sources;

/// <summary>The fonts that "content/fonts" names, as they are in their packages.</summary>
public sealed class FontSource : IAssetSource
{
    public IEnumerable<Asset> List(Workshop workshop)
    {
        foreach (var file in workshop.Files("fonts"))
        {
            using var json = JsonDocument.Parse(File.ReadAllBytes(file), Workshop.Json);
            foreach (var bundle in json.RootElement.EnumerateObject())
                foreach (var font in bundle.Value.EnumerateObject())
                {
                    var path = font.Value.GetString()!;
                    yield return new(bundle.Name, "font", font.Name, "ttf", $"font {path} {NodePackages.Version}",
                        () => new(File.ReadAllBytes(NodePackages.File(path))));
                }
        }
    }
}
