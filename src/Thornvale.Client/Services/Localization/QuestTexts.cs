using System.Globalization;

namespace Thornvale.Client.Services.Localization;

/// <summary>The texts of quests: some of a quest's parameters are ids that become texts of their own.</summary>
public static partial class LocalizationHelper
{
    static readonly (string, string[]) IncorrectParameters = ("<color=#ff0000>INCORRECT PARAMETERS</color>", []);

    public static (string Key, string[] Parameters) GetPathOfDestinyQuestName(this LocalizationManager texts, QuestConfig questConfig) =>
        QuestText(texts, questConfig.Name, questConfig.Name, questConfig.NameParameters, forDescription: false);

    public static (string Key, string[] Parameters) GetPathOfDestinyQuestDescription(this LocalizationManager texts, QuestConfig questConfig) =>
        QuestText(texts, questConfig.Name, questConfig.Description,
            questConfig.DescParameters is { Length: > 0 } own ? own : questConfig.NameParameters, forDescription: true);

    static (string, string[]) QuestText(LocalizationManager texts, string type, string text, string[]? parameters, bool forDescription)
    {
        var replacements = Replacements(type, forDescription);
        if (parameters == null || replacements.Any(r => r.Index >= parameters.Length)) return IncorrectParameters;
        var result = Array.ConvertAll(parameters, x => int.TryParse(x, CultureInfo.InvariantCulture, out var number) ? texts.FormatAsNumber(number) : x);
        foreach (var (index, toKey) in replacements) result[index] = toKey(parameters[index]);
        return ($"path_of_destiny.mission.{text}", result);
    }

    static (int Index, Func<string, string> ToKey)[] Replacements(string type, bool forDescription) => type switch
    {
        "level_up_hero_ability" or "awake_hero_rarity" => [(0, Rarity), (1, Rarity)],
        "level_up_skill_rarity" or "awake_rarity_or_higher_x_times" => [(0, Rarity)],
        "awake_star_on_rarity" => [(1, Rarity), (2, Rarity)],
        "region" => [(0, Region), (1, Difficulty)],
        "finish_battle_campaign" or "region_stars" => [(1, Region), (2, Difficulty)],
        "region_stars_all" => [(0, Difficulty)],
        "finish_battle_rift" or "region_rift" => [(0, Region)],
        "visit_feature" => [(0, static x => $"path_of_destiny.feature_name.{x}")],
        "spend_resource" or "gather_resource" or "open_scrolls" => [(1, GameItemName)],
        "equip_artifact_set_one" or "equip_artifact_gear_count" => [(forDescription ? 0 : 1, GearSetLabel)],
        "fuse_hero_number" => [(0, CreatureName), (1, CreatureName)],
        "fuse_hero" => [(0, CreatureName)],
        "deal_damage_with_color" => [(1, static x => $"color.{Lower(x)}")],
        "use_dragon_skill" => [(0, DragonNameShort)],
        _ => [],
    };

    static string Region(string x) => $"region.{x}.in_sentence";
    static string Rarity(string x) => $"heroes.rarity.{Lower(x)}";
    static string Difficulty(string x) => $"hexmap.grind.difficulty_{Lower(x)}";
}
