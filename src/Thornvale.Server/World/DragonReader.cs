using Newtonsoft.Json.Linq;

namespace Thornvale.Server.World;

/// <summary>
/// Makes the player's dragons: each has a skill and two passive abilities for the heroes it flies with. All dragons grow alike; with each star they get better
/// at what they do, and the passive abilities wake with the second and the third.
/// </summary>
sealed class DragonReader(DragonsConfig dragons, SkillReader skills, PassiveReader passives, SkillLevels levels)
{
    const int LevelsPerStar = 10;
    const int MaxLevel = LevelsPerStar * (SkillLevels.Count - 1);

    public void Add(JObject entry, JObject file)
    {
        var id = (string)entry["id"]!;
        var color = Enum.Parse<TileColor>((string)entry["color"]!);
        levels.Add(id, new JObject { ["skill"] = file["skill"] }, true, (levelId, level) =>
            skills.Add(levelId, level["skill"]!, $"skill_{file["icon"]}", color));
        var number = 0;
        foreach (var passive in file["passives"]!.Cast<JObject>())
            levels.Add(PassiveId(id, ++number), passive, true, (levelId, level) => passives.Add(levelId, level, color));
        dragons.Add(new DragonConfig
        {
            DragonConfigId = id,
            AppearanceId = id,
            Color = color,
            BaseStats = StatsAt(id, 1),
            ProgressPerLevel =
            [
                .. Enumerable.Range(2, MaxLevel - 1).Select(level => new DragonConfig.LevelData { StatChanges = StatsAt(id, level), Cost = CostOf(level) }),
            ],
        });
    }

    static string PassiveId(string id, int number) => number == 1 ? $"{id}_passive" : $"{id}_passive_{number}";

    static DragonConfig.StatsData StatsAt(string id, int level)
    {
        var stars = 1 + level / LevelsPerStar;
        return new DragonConfig.StatsData(
            level, stars, 240 + 28 * level, 0.5f, 0.1f + 0.05f * stars, SkillLevels.Id(id, stars),
            stars < 2 ? null : SkillLevels.Id(PassiveId(id, 1), stars),
            stars < 3 ? null : SkillLevels.Id(PassiveId(id, 2), stars));
    }

    /// <summary>Dragons like meat and fruit in turn, and of a better grade as they grow. A new star takes essence, too.</summary>
    static Dictionary<string, int> CostOf(int level)
    {
        var food = level % 2 == 0 ? "fruit" : "meat";
        var cost = new Dictionary<string, int> { ["coin"] = 100 * level, [$"{food}_{1 + (level - 1) / 8}"] = 3 + level % LevelsPerStar };
        if (level % LevelsPerStar == 0)
            cost["dragon_essence"] = 10;
        return cost;
    }
}
