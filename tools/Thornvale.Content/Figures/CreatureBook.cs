using System.Text.Json;
using System.Text.Json.Serialization;
using Thornvale.Content.Building;

namespace Thornvale.Content.Figures;

/// <summary>
/// All that "content/creatures" says: tones, body kinds, heads, motions and the looks of single creatures, found by where the files are.
/// </summary>
public sealed class CreatureBook
{
    static readonly JsonSerializerOptions Json = new(JsonSerializerDefaults.Web)
    {
        UnmappedMemberHandling = JsonUnmappedMemberHandling.Disallow, ReadCommentHandling = JsonCommentHandling.Skip, AllowTrailingCommas = true,
        Converters = { new JsonStringEnumConverter() },
    };

    readonly Dictionary<string, string[]> _tones = [];
    readonly Dictionary<string, float> _hafts = [];
    readonly Dictionary<string, BodyRecipe> _bodies = [];
    readonly Dictionary<string, BoardRecipe[]> _tails = [];
    readonly Dictionary<string, HeadRecipe> _heads = [];
    readonly Dictionary<string, MotionRecipe> _motions = [];
    readonly Dictionary<string, CreatureRecipe> _creatures = [];
    /// <summary>The file that describes somebody.</summary>
    readonly Dictionary<string, string> _groups = [];

    public static CreatureBook Open(Workshop workshop) => new(workshop.Files("creatures"), workshop.Text(Figures.Roster.File));

    CreatureBook(IEnumerable<string> files, string roster)
    {
        foreach (var file in files)
        {
            var folder = Path.GetFileName(Path.GetDirectoryName(file));
            if (folder == "bodies") _bodies[Path.GetFileNameWithoutExtension(file)] = Read<BodyRecipe>(file);
            else if (folder == "motions") _motions[Path.GetFileNameWithoutExtension(file)] = Read<MotionRecipe>(file);
            else if (folder == "heads") Fill(_heads, file);
            else if (Path.GetFileName(file) == "tones.json") Fill(_tones, file);
            else if (Path.GetFileName(file) == "tails.json") Fill(_tails, file);
            else if (Path.GetFileName(file) == "gear.json") Fill(_hafts, file);
            else
            {
                Fill(_creatures, file);
                foreach (var id in _creatures.Keys) _groups.TryAdd(id, Path.GetFileNameWithoutExtension(file));
            }
        }
        var entries = Figures.Roster.Read(roster).ToList();
        foreach (var id in _creatures.Keys.Except(entries.Select(r => r.Id)).ToList())
            entries.Add(_creatures[id] is { Color: { } color, Body: { } body, Head: { } head } ? new(id, color, body, head) { Group = _groups[id] }
                : throw new ContentException($"the roster has no creature '{id}'; others need a color, a body and a head"));
        // A creature may have another shape than the world says.
        entries = [.. entries.Select(e => e with { Body = Creature(e.Id).Body ?? e.Body, Head = Creature(e.Id).Head ?? e.Head })];
        Roster = [.. entries, .. entries.Where(e => e.Group == "dragons").SelectMany(Young)];
    }

    public IReadOnlyList<RosterEntry> Roster { get; }

    /// <summary>The creature's own looks, or the defaults.</summary>
    public CreatureRecipe Creature(string id) => _creatures.GetValueOrDefault(id) ?? new();
    public BodyRecipe Body(string name) => _bodies.GetValueOrDefault(name) ?? throw Missing("body kind", name, _bodies.Keys);
    public BoardRecipe[] Tail(string name) => _tails.GetValueOrDefault(name) ?? throw Missing("tail", name, _tails.Keys);
    public HeadRecipe Head(string name) => _heads.GetValueOrDefault(name) ?? throw Missing("head", name, _heads.Keys);

    /// <summary>How far an icon has to be turned until its haft is at the lower left.</summary>
    public float HaftTurn(string icon) => _hafts.GetValueOrDefault(icon);

    IEnumerable<RosterEntry> Young(RosterEntry dragon)
    {
        var grown = Creature(dragon.Id);
        int number = 0;
        foreach (var age in Body(dragon.Body).Ages)
        {
            var young = dragon with { Id = $"{dragon.Id}_{++number}" };
            _creatures[young.Id] = grown with
            {
                Scale = grown.Scale * age.Size,
                HeadScale = grown.HeadScale * age.Head,
                Wings = grown.Wings is { } w ? w with { Size = w.Size * age.Wings, Y = w.Y + (1 - age.Wings) * 40, X = w.X + (1 - age.Wings) * 40 } : null,
            };
            yield return young;
        }
    }

    public Tone Tone(string name)
    {
        if (name.StartsWith('#') || !_tones.TryGetValue(name, out var t)) return Tones.Get(name);
        return new(SKColor.Parse(t[0]), SKColor.Parse(t[1]), SKColor.Parse(t[2]));
    }

    /// <summary>The animations of a motion with those that it inherits, in the order of the oldest.</summary>
    public IReadOnlyDictionary<string, AnimationRecipe> Motion(string name)
    {
        var motion = _motions.GetValueOrDefault(name) ?? throw Missing("motion", name, _motions.Keys);
        if (motion.Extends == null) return motion.Animations;
        var all = new Dictionary<string, AnimationRecipe>(Motion(motion.Extends));
        foreach (var (key, value) in motion.Animations) all[key] = value;
        return all;
    }

    static ContentException Missing(string what, string name, IEnumerable<string> known) =>
        new($"there is no {what} '{name}'; there are {string.Join(", ", known.Order())}");

    static void Fill<T>(Dictionary<string, T> into, string file)
    {
        foreach (var (name, value) in Read<Dictionary<string, T>>(file))
            if (!into.TryAdd(name, value)) throw new ContentException($"{file}: '{name}' is described twice");
    }

    static T Read<T>(string file)
    {
        try { return JsonSerializer.Deserialize<T>(File.ReadAllBytes(file), Json)!; }
        catch (JsonException e) { throw new ContentException($"{file}({e.LineNumber + 1}): {e.Message}"); }
        catch (ContentException e) { throw new ContentException($"{file}: {e.Message}"); }
    }
}
