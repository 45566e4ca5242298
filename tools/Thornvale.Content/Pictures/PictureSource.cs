using System.Text.Json;
using System.Text.Json.Nodes;
using System.Text.Json.Serialization;
using Thornvale.Content.Building;

namespace Thornvale.Content.Pictures;

/// <summary>
/// Reads the recipes of "content/pictures". A file names its bundle, what all its pictures share, and the pictures:
/// <code>{ "bundle": "local_common", "all": { "draw": "item" },
///   "pictures": { "key": { "icon": "key", "tone": "gold" }, "badge_{tile}": { "tone": "{tile}" } } }</code>
/// A word in braces stands for each of its values (see <see cref="Families"/>). With "name": "item_*_icon" the names of the pictures
/// stand for the star; { "item_*_icon": {}, "item_*_icon_small": { "size": [64] } } makes each picture twice.
/// </summary>
public sealed class PictureSource : IAssetSource
{
    public static readonly JsonSerializerOptions Json = new(JsonSerializerDefaults.Web)
    {
        NumberHandling = JsonNumberHandling.AllowReadingFromString,
        UnmappedMemberHandling = JsonUnmappedMemberHandling.Disallow,
        Converters = { new PictureConverter(), new ToneConverter(), new ColorConverter(), new JsonStringEnumConverter() },
    };

    public IEnumerable<Asset> List(Workshop workshop)
    {
        var code = CodeByKind(workshop);
        foreach (var file in workshop.Files("pictures"))
            foreach (var asset in List(file, code)) yield return asset;
    }

    /// <summary>
    /// For each way to draw the hash of the code behind it, so that a change redraws no more than it must: the helpers, what all
    /// pictures share, and the folder of its class. Layers may hold anything.
    /// </summary>
    static Dictionary<string, string> CodeByKind(Workshop workshop)
    {
        var kinds = new Dictionary<string, string>(StringComparer.OrdinalIgnoreCase);
        foreach (var folder in workshop.CodeFiles("Pictures").GroupBy(file => Path.GetFileName(Path.GetDirectoryName(file))))
        {
            var hash = folder.Key == "Pictures"
                ? workshop.CodeHash("Drawing", Workshop.Colours, "Pictures")
                : workshop.CodeHash("Drawing", Workshop.Colours, "Pictures/*", "Pictures/" + folder.Key);
            foreach (var file in folder) kinds[Path.GetFileNameWithoutExtension(file)] = hash;
        }
        return kinds;
    }

    static IEnumerable<Asset> List(string file, Dictionary<string, string> code)
    {
        var json = Parse(file);
        var bundle = (string?)json["bundle"] ?? throw new ContentException($"{file}: the file names no bundle");
        foreach (var (names, extra) in Names(json["name"]))
            foreach (var (key, recipe) in json["pictures"]!.AsObject())
                foreach (var (name, own) in Families.Expand(names.Replace("*", key), Spell(recipe!).ToJsonString()))
                {
                    var members = Merge(Merge(json["all"], JsonNode.Parse(own)!.AsObject()), extra);
                    var draw = (string?)members["draw"] ?? "";
                    yield return new(bundle, PictureConverter.IsStrip(draw) ? "strip" : "sprite", name, "webp",
                        $"{code.GetValueOrDefault(draw)} {members.ToJsonString()}", () => Read(members, file).Make());
                }
    }

    /// <summary>The patterns of names, with what the pictures of each have of their own.</summary>
    static IEnumerable<(string Pattern, JsonObject Extra)> Names(JsonNode? name) =>
        name is JsonObject several ? several.Select(n => (n.Key, n.Value!.AsObject())) : [((string?)name ?? "*", [])];

    /// <summary>A recipe that is a text names icon, tone, mark and the mark's tone.</summary>
    static JsonNode Spell(JsonNode recipe)
    {
        if (recipe is not JsonValue) return recipe;
        string[] members = ["icon", "tone", "mark", "markTone"];
        return new JsonObject(((string)recipe!).Split(' ').Select((word, i) => KeyValuePair.Create(members[i], (JsonNode?)word)));
    }

    /// <summary>What the file's pictures share holds for those that don't name a way to draw of their own.</summary>
    static JsonObject Merge(JsonNode? shared, JsonObject own)
    {
        if (shared == null || own.ContainsKey("draw")) return own;
        var members = shared.DeepClone().AsObject();
        foreach (var (key, value) in own) members[key] = value?.DeepClone();
        return members;
    }

    static JsonObject Parse(string file)
    {
        try { return JsonNode.Parse(File.ReadAllBytes(file), documentOptions: Workshop.Json)!.AsObject(); }
        catch (JsonException e) { throw new ContentException($"{file}({e.LineNumber + 1}): {e.Message}"); }
    }

    static Picture Read(JsonObject members, string file)
    {
        try { return members.Deserialize<Picture>(Json)!; }
        catch (Exception e) when (e is JsonException or ContentException) { throw new ContentException($"{file}: {e.Message}"); }
    }
}
