using System.Text.Json;
using System.Text.Json.Nodes;
using System.Text.Json.Serialization;
using Thornvale.Content.Building;

namespace Thornvale.Content.Pictures;

/// <summary>
/// Reads the recipes of "content/pictures". A file names its bundle, what all its pictures share, and the pictures:
/// <code>{ "bundle": "local_common", "all": { "draw": "item" }, "pictures": { "key": { "icon": "key", "tone": "gold" }, "badge_{tile}": { "tone": "{tile}" } } }</code>
/// A word in braces stands for each of its values (see <see cref="Families"/>).
/// </summary>
public sealed class PictureSource : IAssetSource
{
    static readonly Dictionary<string, Type> Kinds = typeof(Picture).Assembly.GetTypes().Where(t => !t.IsAbstract && t.IsSubclassOf(typeof(Picture)))
        .ToDictionary(t => t.Name, StringComparer.OrdinalIgnoreCase);

    public static readonly JsonSerializerOptions Json = new(JsonSerializerDefaults.Web)
    {
        UnmappedMemberHandling = JsonUnmappedMemberHandling.Disallow,
        Converters = { new ToneConverter(), new ColorConverter(), new JsonStringEnumConverter() },
    };

    public IEnumerable<Asset> List(Workshop workshop)
    {
        var code = workshop.CodeHash("Drawing", "Pictures");
        foreach (var file in workshop.Files("pictures"))
            foreach (var asset in List(file, code)) yield return asset;
    }

    static IEnumerable<Asset> List(string file, string code)
    {
        var json = Parse(file);
        var bundle = (string?)json["bundle"] ?? throw new ContentException($"{file}: the file names no bundle");
        foreach (var (pattern, recipe) in json["pictures"]!.AsObject())
            foreach (var (name, own) in Families.Expand(pattern, recipe!.ToJsonString()))
            {
                var members = json["all"]?.DeepClone().AsObject() ?? [];
                foreach (var (key, value) in JsonNode.Parse(own)!.AsObject()) members[key] = value?.DeepClone();
                yield return new(bundle, "sprite", name, "webp", $"{code} {members.ToJsonString()}", () => Read(members, file).Make());
            }
    }

    static JsonObject Parse(string file)
    {
        try { return JsonNode.Parse(File.ReadAllBytes(file), documentOptions: Workshop.Json)!.AsObject(); }
        catch (JsonException e) { throw new ContentException($"{file}({e.LineNumber + 1}): {e.Message}"); }
    }

    static Picture Read(JsonObject members, string file)
    {
        var draw = (string?)members["draw"] ?? "";
        if (!Kinds.TryGetValue(draw, out var type)) throw new ContentException($"{file}: nothing draws '{draw}'; there are {string.Join(", ", Kinds.Keys.Order())}");
        var rest = members.DeepClone().AsObject();
        rest.Remove("draw");
        try { return (Picture)rest.Deserialize(type, Json)!; }
        catch (JsonException e) { throw new ContentException($"{file}: {e.Message}"); }
    }
}
