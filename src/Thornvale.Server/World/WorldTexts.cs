using System.Globalization;
using System.Text.RegularExpressions;
using Newtonsoft.Json.Linq;
using Thornvale.Core.Model.Config;

namespace Thornvale.Server.World;

/// <summary>
/// The texts of the world by the keys that screens ask for. In the files a key with a point is such a key itself. Any other is the id of something in that
/// folder, and its texts read "Name: description". Descriptions take their numbers from the data: <c>{attack}</c> is what the skill's file says there.
/// </summary>
sealed partial class WorldTexts(GameConfig config, WorldFiles files)
{
    /// <summary>Members that are shares; players read them as percentages.</summary>
    static readonly HashSet<string> Shares =
        ["attack", "heal", "mana", "revive", "chance", "pierce", "changeFactor", "health", "defense", "speed", "critical_chance", "critical_damage", "mana_gain"];

    readonly Dictionary<string, JObject> _numbers = [];

    /// <summary>Remembers what one level of a skill, ability or effect is made from.</summary>
    public void Learn(string id, JObject source) => _numbers[id] = source;

    public IReadOnlyDictionary<string, string> Read(string language)
    {
        var texts = new Dictionary<string, string>();
        foreach (var (folder, file) in files.ReadTexts(language))
        {
            foreach (var (key, value) in file)
            {
                string[] entries = value is JArray list ? [.. list.Select(entry => (string)entry!)] : [(string)value!];
                if (key.Contains('.'))
                    texts.Add(key, entries[0]);
                else
                    AddNamed(texts, folder, key, entries);
            }
        }
        foreach (var creature in config.CreaturesConfig.Creatures)
        {
            texts[$"creature.name.{creature.CreatureConfigId}"] = creature.Name;
            texts[$"heroes.family.{creature.FamilyId}"] = creature.Name;
        }
        AddLeaderSkills(texts);
        return texts;
    }

    void AddNamed(Dictionary<string, string> texts, string folder, string id, string[] entries)
    {
        switch (folder)
        {
            case "heroes" or "enemies" or "bosses" or "dragons":
                AddSkills(texts, id, entries);
                break;
            case "regions":
                AddRegion(texts, id, entries);
                break;
            default:
                // The folder "effects" has the texts of each "effect", and so on.
                Add(texts, $"{folder[..^1]}.{id}", id, entries[0]);
                break;
        }
    }

    /// <summary>The active skill first, then the passive abilities. Each level has a description of its own.</summary>
    void AddSkills(Dictionary<string, string> texts, string creatureId, string[] entries)
    {
        for (var i = 0; i < entries.Length; i++)
        {
            var id = i switch { 0 => creatureId, 1 => $"{creatureId}_passive", _ => $"{creatureId}_passive_{i}" };
            foreach (var levelId in config.SkillsLevelsConfig.GetLevelsSkillConfig(id)?.Levels ?? [id])
                Add(texts, i == 0 ? $"skill.{levelId}" : $"skill.passive.{levelId}", levelId, entries[i]);
        }
    }

    /// <summary>The region itself, then its battles; or a kind of place that all maps have.</summary>
    void AddRegion(Dictionary<string, string> texts, string id, string[] entries)
    {
        if (config.HexMapsConfig.GetHexMapConfig(id) is not { } map)
        {
            foreach (var tile in config.HexMapsConfig.HexMaps.SelectMany(other => other.Tiles).Where(tile => tile.Details.Exists(detail => detail.Sprite == $"map_{id}")))
                Add(texts, $"hexmaptile.{tile.Name}".ToLowerInvariant(), id, entries[0]);
            return;
        }
        Add(texts, $"region.{id}", id, entries[0]);
        texts[$"region.{id}.icon_label"] = texts[$"region.{id}.name"];
        for (var number = 1; number < entries.Length; number++)
        {
            if (map.GetHexTileConfigByActionId($"{id}_{number}") is { } tile)
                Add(texts, $"hexmaptile.{tile.Name}".ToLowerInvariant(), id, entries[number]);
        }
    }

    void Add(Dictionary<string, string> texts, string key, string id, string entry)
    {
        var end = entry.IndexOf(": ", StringComparison.Ordinal);
        texts[$"{key}.name"] = end < 0 ? entry : entry[..end];
        if (end >= 0)
            texts[$"{key}.description"] = FillIn(entry[(end + 2)..], id);
    }

    void AddLeaderSkills(Dictionary<string, string> texts)
    {
        foreach (var leader in config.PassiveAbilitiesConfig.PassiveAbilities.Where(ability => ability.PassiveAbilityId.StartsWith("leader_", StringComparison.Ordinal)))
        {
            var mod = config.CreatureMods.GetConfig(leader.CreatureMods[0])!;
            var change = mod.ChangeFactor != 0 || mod.ChangeValue < 1 ? Percent(mod.ChangeFactor + mod.ChangeValue) : mod.ChangeValue.ToString(CultureInfo.InvariantCulture);
            var color = leader.PassiveAbilityId.Split('_')[1];
            texts[$"skill.{leader.PassiveAbilityId}.name"] = texts["world.leader.name"];
            texts[$"skill.{leader.PassiveAbilityId}.description"] =
                string.Format(CultureInfo.InvariantCulture, texts["world.leader.description"], texts[$"world.color.{color}"], change, texts[$"world.{mod.Category}".ToLowerInvariant()]);
        }
    }

    string FillIn(string text, string id) => Placeholder().Replace(text, match =>
    {
        var name = match.Groups[1].Value;
        var place = match.Groups[2].Value is { Length: > 0 } number ? int.Parse(number, CultureInfo.InvariantCulture) - 1 : 0;
        var value = _numbers.GetValueOrDefault(id)?.Descendants().OfType<JProperty>().Where(member => member.Name == name).ElementAtOrDefault(place)?.Value
            ?? throw new InvalidDataException($"The text of {id} asks for {match.Value}, which its data does not have: {text}");
        var amount = Math.Abs((float)value);
        return amount < 1 || Shares.Contains(name) ? Percent(amount) : amount.ToString("0.##", CultureInfo.InvariantCulture);
    });

    static string Percent(float share) => $"{MathF.Round(share * 100, 1).ToString("0.#", CultureInfo.InvariantCulture)}%";

    [GeneratedRegex(@"\{([a-zA-Z_]+)(\d*)\}")]
    private static partial Regex Placeholder();
}
