using System.Globalization;
using System.Text.RegularExpressions;
using Newtonsoft.Json.Linq;
using Thornvale.Core.Rules.GuildWar;
using Thornvale.Core.Shared;

namespace Thornvale.Server.World;

/// <summary>
/// The texts of the world by the keys that screens ask for. In the files a key with a point is such a key itself. Any other is the id of something in that
/// folder, and its texts read "Name: description". Descriptions take their numbers from the data: <c>{attack}</c> is what the skill's file says there,
/// <c>{burn}</c> how strong the effect of that name is, and <c>{turns|turn|turns}</c> adds the <see cref="Plural">word that fits</see> the number.
/// </summary>
sealed partial class WorldTexts(GameConfig config, WorldFiles files)
{
    /// <summary>Members that are shares; players read them as percentages.</summary>
    static readonly HashSet<string> Shares =
        ["attack", "heal", "mana", "revive", "chance", "pierce", "changeFactor", "health", "defense", "speed", "critical_chance",
            "critical_damage", "mana_gain"];

    /// <summary>How the keys of words begin that are stored with players and guilds.</summary>
    static readonly string[] Kept = ["offer.", "company.", "calendars.owl_post"];

    readonly Dictionary<string, JObject> _numbers = [];
    readonly List<string> _creatures = [];

    /// <summary>Remembers what one level of a skill, ability or effect is made from.</summary>
    public void Learn(string id, JObject source) => _numbers[id] = source;

    /// <summary>Somebody of the roster, whom all screens shall call by the same name.</summary>
    public void Introduce(string id) => _creatures.Add(id);

    public IReadOnlyDictionary<string, string> Read(string language)
    {
        var texts = new Table(language);
        var entries = files.ReadTexts(language).SelectMany(file => file.Content.Properties().Select(entry => (file.Folder, Key: entry.Name, entry.Value)))
            .ToLookup(entry => entry.Key.Contains('.'));
        foreach (var (_, key, text) in entries[true]) texts[key] = (string)text!;
        foreach (var (folder, id, text) in entries[false]) AddNamed(texts, folder, id, text is JArray list ? [.. list.Values<string>()!] : [(string)text!]);
        foreach (var id in _creatures)
            foreach (var key in (string[])[$"heroes.family.{id}", $"game_item.{id}.name", $"dragon.{id}.name_solo", $"cave.{id}.name"])
                texts[key] = texts[$"creature.name.{id}"];
        foreach (var page in config.LibraryCategoriesSectionsConfig.SelectMany(chapter => chapter.AdditionalCategories)
            .SelectMany(heading => heading.Subcategories).Where(page => page.LinkType == LinkType.HTML))
            texts[$"library.link.{page.NameId}"] = texts[$"webcontent.header.{page.NameId}"] = files.ReadTitle(page.Url, language);
        AddLeaderSkills(texts);
        AddDragonSkills(texts);
        foreach (var dragon in config.DragonsConfig)
            texts[$"unlock_window.{dragon.DragonConfigId}.sub_name"] = texts[$"cave.{dragon.DragonConfigId}.type"];
        foreach (var battle in config.BattleActionsConfig.Configs.Where(battle => battle.BattleType == BattleType.EVENT))
            texts.TryAdd($"battle_event.special_rules.{battle.BattleKey.Id}.description", texts["world.event_battle"]);
        foreach (var shard in config.ShardsConfig)
            texts.TryAdd($"scroll.{shard.ItemId}.shard_name", texts.Format("world.hero_shards", texts[$"game_item.{shard.ItemId}.name"]));
        AddKeptWords(texts);
        return texts;
    }

    /// <summary>
    /// Offers, letters and guilds from before the game spoke other languages are stored with English words. Like those of refusals, these are keys of their
    /// texts, in English too, or else the words of the language before would stay. The data is not renewed, since older versions can write such words again.
    /// </summary>
    void AddKeptWords(Table texts)
    {
        foreach (var (_, english) in files.ReadTexts("en"))
            foreach (var (key, words) in english)
                if (Array.Exists(Kept, part => key.StartsWith(part, StringComparison.Ordinal))) texts.TryAdd((string)words!, texts[key]);
    }

    void AddNamed(Table texts, string folder, string id, string[] entries)
    {
        switch (folder)
        {
            case "heroes" or "enemies" or "bosses" or "dragons":
                AddSkills(texts, id, entries);
                break;
            case "regions":
                AddRegion(texts, id, entries);
                break;
            case "effects":
                Add(texts, $"effect.{id}", $"effect_{id}", entries[0]);
                break;
            case "items":
                foreach (var name in ItemReader.Expand(id))
                    Add(texts, $"game_item.{name}", id, entries[0]);
                break;
            case "boosters":
                foreach (var key in (string[])[$"booster.{id}", $"skill.booster_{id}", $"game_item.{id}"])
                    Add(texts, key, $"booster_{id}", entries[0]);
                break;
            case "war" when config.GuildWarSiegeBoostersConfig.ContainsKey(id):
                foreach (var key in (string[])[$"guild_war.machines.{id}", $"booster.{id}", $"skill.booster_{id}", $"game_item.{id}"])
                    Add(texts, key, $"booster_{id}", entries[0]);
                break;
            case "war":
                Add(texts, $"guild_war.traps.{id}", id, entries[0]);
                var ability = WarTraps.AbilityOf(id, config);
                foreach (var text in (string[])["name", "description"])
                    texts[$"skill.passive.{ability}.{text}"] = texts[$"guild_war.{ability}.splash_{text}"] = texts[$"guild_war.traps.{id}.{text}"];
                break;
            case "relics":
                foreach (var levelId in LevelsOf($"relic_{id}"))
                    Add(texts, $"skill.passive.{levelId}", levelId, entries[0]);
                texts[$"relic_{id}.name"] = texts[$"game_item.{id}.name"] = texts[$"skill.passive.relic_{id}.name"];
                break;
            case "tavern":
                AddMission(texts, id, entries[0]);
                break;
            case "trees":
                Add(texts, $"skill.passive.{id}", id, entries[0]);
                break;
            case "gear":
                AddGearSet(texts, id, entries[0]);
                break;
            default:
                throw new InvalidDataException($"Nothing is known of texts in the folder {folder}.");
        }
    }

    List<string> LevelsOf(string skillId) => config.SkillsLevelsConfig.GetLevelsSkillConfig(skillId)?.Levels ?? [skillId];

    /// <summary>The set and its pieces, which are called after it.</summary>
    void AddGearSet(Table texts, string id, string entry)
    {
        Add(texts, $"skill.passive.set_{id}", id, entry);
        var (name, bonus) = (texts[$"skill.passive.set_{id}.name"], texts[$"skill.passive.set_{id}.description"]);
        foreach (var key in (string[])["name", "set_name", "long_name", "label"])
            texts[$"gear.set.{id}.{key}"] = name;
        texts[$"game_item.{id}.name"] = name;
        texts[$"gear.set.{id}.tooltip_description"] = texts[$"gear.set.{id}.equipped_description"] = bonus;
        foreach (var piece in config.GearConfig.Where(piece => piece.Set == id))
            texts[$"game_item.{piece.GearConfigId}.name"] = texts.Format("gear.piece", name, texts[$"gear.{piece.SlotType}.name".ToLowerInvariant()]);
    }

    /// <summary>The active skill first, then the passive abilities. Each level has a description of its own.</summary>
    void AddSkills(Table texts, string creatureId, string[] entries)
    {
        for (var i = 0; i < entries.Length; i++)
        {
            var id = i switch { 0 => creatureId, 1 => $"{creatureId}_passive", _ => $"{creatureId}_passive_{i}" };
            foreach (var levelId in LevelsOf(id))
            {
                var key = i == 0 ? $"skill.{levelId}" : $"skill.passive.{levelId}";
                Add(texts, key, levelId, entries[i]);
                texts[$"{key}.description_short"] = texts[$"{key}.description"];
                if (i > 0) ExplainParts(texts, key, levelId);
            }
        }
    }

    /// <summary>A part that has an icon of its own on a creature's card is explained like the whole ability.</summary>
    void ExplainParts(Table texts, string key, string abilityId)
    {
        var abilities = config.PassiveAbilitiesConfig;
        foreach (var part in abilities.GetConfig(abilityId)?.ElementIds ?? [])
            if (abilities.GetConfig(part) is { EffectIcon.Length: > 0 })
                foreach (var text in (string[])["name", "description", "description_short"])
                    texts[$"skill.passive.{part}.{text}"] = texts[$"{key}.{text}"];
    }

    /// <summary>All difficulties tell the same story.</summary>
    void AddMission(Table texts, string story, string entry)
    {
        Add(texts, $"tavern.{story}", story, entry);
        foreach (var mission in config.DragonsTavernMissionsConfig.Where(mission => Core.Rules.TavernRules.StoryOf(mission.Id) == story))
            texts[$"tavern.{mission.Id}.description"] = texts[$"tavern.{story}.description"];
    }

    /// <summary>
    /// The region itself, then its battles. Or a kind of place that all maps have, known by its picture or by the tag of what it opens: then follow its label on
    /// the map and the words of its button.
    /// </summary>
    void AddRegion(Table texts, string id, string[] entries)
    {
        if (config.HexMapsConfig.GetHexMapConfig(id) is not { } map)
        {
            var places = config.HexMapsConfig.HexMaps.SelectMany(other => other.Tiles)
                .Where(tile => tile.Tags.Contains(id) || (tile.Details.Count > 0
                    ? tile.Details.Exists(detail => detail.Sprite == $"map_{id}")
                    : tile.Sprite.EndsWith($"_{id}", StringComparison.Ordinal)));
            foreach (var key in places.Select(tile => $"hexmaptile.{tile.Name}".ToLowerInvariant()))
            {
                Add(texts, key, id, entries[0]);
                if (entries is [_, var label, var button])
                    (texts[$"{key}.content_name"], texts[$"{key}.button"]) = (label, button);
            }
            return;
        }
        Add(texts, $"region.{id}", id, entries[0]);
        var name = texts[$"region.{id}.icon_label"] = texts[$"region.{id}.name"];
        var hasArticle = texts["world.articles"].Split(' ', StringSplitOptions.RemoveEmptyEntries)
            .Any(article => name.StartsWith(char.IsLetter(article[^1]) ? $"{article} " : article, StringComparison.Ordinal)); // French has an L', too
        texts[$"region.{id}.in_sentence"] = hasArticle ? name[..1].ToLower(texts.Culture) + name[1..] : name;
        if (map.MapType == MapType.DUNGEON)
        {
            foreach (var (floor, tile) in map.Tiles.Where(tile => tile.Type == HexMapTileConfig.FieldType.Battle).Index())
                Add(texts, $"hexmaptile.{tile.Name}".ToLowerInvariant(), id, $"{texts.Format("world.floor", name, floor + 1)}: {texts[$"region.{id}.description"]}");
        }
        for (var number = 1; number < entries.Length; number++)
        {
            if (map.Tiles.Find(tile => tile.ActionId.EndsWith($".{number}", StringComparison.Ordinal)) is { } tile)
                Add(texts, $"hexmaptile.{tile.Name}".ToLowerInvariant(), id, entries[number]);
        }
    }

    void Add(Table texts, string key, string id, string entry)
    {
        var end = entry.IndexOf(": ", StringComparison.Ordinal);
        texts[$"{key}.name"] = end < 0 ? entry : entry[..end];
        if (end < 0) return;
        var description = FillIn(entry[(end + 2)..], id, texts);
        texts[$"{key}.description"] = texts.Language == "it" ? ItalianArticle().Replace(description, "$1l’") : description;
    }

    void AddLeaderSkills(Table texts)
    {
        foreach (var leader in config.PassiveAbilitiesConfig.PassiveAbilities.Where(ability =>
            ability.PassiveAbilityId.StartsWith("leader_", StringComparison.Ordinal)))
        {
            var mod = config.CreatureMods.GetConfig(leader.CreatureMods[0])!;
            var isHundredth = mod.Category is CreatureModCategory.MOD_RESISTANCE or CreatureModCategory.MOD_ACCURACY;
            var change = mod.ChangeFactor + mod.ChangeValue / (isHundredth ? 100 : 1);
            var color = texts[$"world.color.{leader.PassiveAbilityId.Split('_')[1]}"];
            texts[$"skill.{leader.PassiveAbilityId}.name"] = texts["world.leader.name"];
            texts[$"skill.{leader.PassiveAbilityId}.description"] = texts.Format(
                "world.leader.description", color, change < 1 ? Percent(change, texts) : change, texts[$"world.{mod.Category}".ToLowerInvariant()]);
        }
    }

    /// <summary>When a dragon learns them.</summary>
    void AddDragonSkills(Table texts)
    {
        foreach (var stats in config.DragonsConfig.SelectMany(dragon => dragon.GetStatsForAllLevels()))
            foreach (var id in (string?[])[stats.SkillConfigId, stats.PassiveConfigId1, stats.PassiveConfigId2])
                if (!string.IsNullOrEmpty(id)) texts.TryAdd($"skill.passive.{id}.unlock", texts.Format("world.dragon_skill", stats.Stars));
    }

    string FillIn(string text, string id, Table texts) => Placeholder().Replace(text, match =>
    {
        var name = match.Groups[1].Value;
        var place = match.Groups[2].Value is { Length: > 0 } digits ? int.Parse(digits, CultureInfo.InvariantCulture) - 1 : 0;
        var value = _numbers.GetValueOrDefault(id)?.Descendants().OfType<JProperty>().Where(member => member.Name == name).ElementAtOrDefault(place)
            ?? StrengthOf(name) ?? throw new InvalidDataException($"The text of {id} asks for {match.Value}, which its data does not have: {text}");
        var amount = Math.Abs((float)value.Value);
        var number = amount < 1 || Shares.Contains(value.Name) ? Percent(amount, texts) : amount.ToString("0.##", texts.Culture);
        return match.Groups[3].Success ? $"{number} {Plural.Choose(texts.Language, (decimal)amount, match.Groups[3].Value)}" : number;
    });

    JProperty? StrengthOf(string effect) =>
        _numbers.GetValueOrDefault($"effect_{effect}")?.Properties().FirstOrDefault(member => member.Name is "changeFactor" or "changeValue");

    static string Percent(float share, Table texts) => texts.Format("world.percent", MathF.Round(share * 100, 1).ToString("0.#", texts.Culture));

    [GeneratedRegex(@"\{([a-zA-Z_]+)(\d*)(?:\|([^}]+))?\}")]
    private static partial Regex Placeholder();

    /// <summary>It is shorter before numbers that are spoken with a vowel: "il 20%", "del 20%", but "l’8%", "dell’11%".</summary>
    [GeneratedRegex(@"\b(?:il|(al|del)) (?=8|11?\b)")]
    private static partial Regex ItalianArticle();

    /// <summary>What one language says.</summary>
    sealed class Table(string language) : Dictionary<string, string>
    {
        public string Language => language;
        public CultureInfo Culture { get; } = CultureInfo.GetCultureInfo(language);
        public string Format(string key, params object[] values) => string.Format(Culture, this[key], values);
    }
}
