using Newtonsoft.Json.Linq;

namespace Thornvale.Server.World;

/// <summary>
/// Turns the short form of passive abilities into their records. The skill that an ability casts, the modifiers that it applies and the parts that it
/// consists of stand inside it. <c>"every": 3</c> makes a habit of it, <c>"chance": 0.3</c> leaves it to luck.
/// </summary>
sealed class PassiveReader(PassiveAbilitiesConfig abilities, CreatureModsConfig mods, SkillReader skills)
{
    public void Add(string id, JObject json, TileColor color, CreatureRarity rarity = CreatureRarity.UNDEFINED)
    {
        if (json["every"] is { } turns)
            json = Repeat(json, (int)turns);
        var record = new JObject { ["PassiveAbilityId"] = id, ["Rarity"] = rarity.ToString() };
        var icon = $"skill_{(string?)json["icon"] ?? "awaken"}";
        record["PassiveIcon"] = icon;
        foreach (var member in json.Properties())
        {
            switch (member.Name)
            {
                case "icon" or "chance":
                    break;
                case "effectIcon":
                    record["EffectIcon"] = $"effect_{member.Value}";
                    break;
                case "skill":
                    record["SkillId"] = $"{id}_cast";
                    skills.Add($"{id}_cast", member.Value, icon, color, rarity);
                    break;
                case "mods":
                    record["CreatureMods"] = new JArray(AddMods(id, (JObject)member.Value));
                    break;
                case "parts":
                    record["ElementIds"] = new JArray(AddParts(id, (JArray)member.Value, color, rarity));
                    break;
                default:
                    record[member.Name] = member.Value;
                    break;
            }
        }
        if (json["chance"] is { } chance)
            record["condition"] = WithChance((string?)record["condition"], (float)chance);
        if (record["ElementIds"] != null)
            record["category"] ??= "composite";
        abilities.PassiveAbilities.Add(WorldFiles.Create<PassiveAbilityConfig>(record));
    }

    static string WithChance(string? condition, float chance)
    {
        var roll = $"skill.c_random.{MathF.Round(chance * 100)}.0";
        return condition == null ? roll : $"({condition}) AND {roll}";
    }

    /// <summary>What a creature does on every third turn of its own, say. Its card counts down, so that the player can get ready.</summary>
    static JObject Repeat(JObject json, int turns) => new()
    {
        ["icon"] = json["icon"],
        ["parts"] = new JArray(
            new JObject
            {
                ["category"] = "update_counter_on_start_turn", ["condition"] = "battle.turn_attacker.invoker", ["counterId"] = "turns",
            },
            new JObject
            {
                ["icon"] = json["icon"], ["category"] = "on_start_turn", ["skill"] = json["skill"], ["priority"] = 1,
                ["condition"] = $"battle.turn_attacker.invoker AND skill.root.turns MODULO {turns} == 0",
            },
            new JObject
            {
                ["category"] = "display_counter_countdown", ["modificatorFormula"] = $"skill.root.turns MODULO {turns}", ["threshold"] = turns - 1,
                ["effectIcon"] = json["effectIcon"] ?? "counter",
            }),
    };

    List<string> AddParts(string id, JArray parts, TileColor color, CreatureRarity rarity)
    {
        var ids = new List<string>();
        foreach (var part in parts.Cast<JObject>())
        {
            ids.Add($"{id}_part_{ids.Count + 1}");
            Add(ids[^1], part, color, rarity);
        }
        return ids;
    }

    /// <summary>
    /// A modifier is a name and a number: <c>"attack": 0.2</c> adds a fifth. Statistics that are shares or points themselves take the number as it is.
    /// An object gives the members of the record, texts name the timed effects that are meant.
    /// </summary>
    List<string> AddMods(string id, JObject json)
    {
        var ids = new List<string>();
        foreach (var (name, value) in json)
        {
            var category = Enum.TryParse<CreatureModCategory>($"MOD_{name}", true, out var modifier) ? modifier : Enum.Parse<CreatureModCategory>(name, true);
            foreach (var content in value is JArray list ? (IEnumerable<JToken>)list : [value!])
            {
                var record = content as JObject ?? new JObject { [MemberFor(category)] = content };
                ids.Add($"{id}_mod_{ids.Count + 1}");
                mods.Mods.Add(WorldFiles.Create<CreatureModConfig>(new JObject(record) { ["ModId"] = ids[^1], ["Category"] = category.ToString() }));
            }
        }
        return ids;
    }

    static string MemberFor(CreatureModCategory category) => category switch
    {
        CreatureModCategory.STATUS_RESISTANCE => nameof(CreatureModConfig.TimeEffectType),
        CreatureModCategory.STATUS_RESISTANCE_ID => nameof(CreatureModConfig.TimeEffectId),
        CreatureModCategory.MOD_CRITICAL_CHANCE or CreatureModCategory.MOD_CRITICAL_DAMAGE or CreatureModCategory.MOD_RESISTANCE
            or CreatureModCategory.MOD_ACCURACY or CreatureModCategory.MOD_STATUS_DAMAGE_RESISTANCE or CreatureModCategory.MATCH_COUNT =>
            nameof(CreatureModConfig.ChangeValue),
        _ => nameof(CreatureModConfig.ChangeFactor),
    };
}
