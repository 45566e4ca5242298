namespace Thornvale.Core.Model.Config;

/// <summary>Makes the description of a dragon at a level, for screens and for battles.</summary>
public static class DragonBuilder
{
    /// <summary>For a dragon that nobody owns, or that belongs to somebody else.</summary>
    public const int Unowned = -1;

    /// <returns>The empty dragon when the configuration does not know it.</returns>
    public static DragonData BuildDragon(this GameConfig config, string? dragonConfigId, int level, int dragonId = Unowned)
    {
        if (dragonConfigId == null || config.DragonsConfig.GetConfig(dragonConfigId) is not { } dragon) return default;
        var stats = dragon.GetStats(level);
        return new()
        {
            DragonId = dragonId,
            DragonConfigId = dragonConfigId,
            AppearanceId = dragon.AppearanceId,
            Color = dragon.Color,
            Level = stats.Level,
            Stars = stats.Stars,
            Attack = stats.Attack,
            CriticalRateFactor = stats.CriticalRateFactor,
            CriticalDamageFactor = stats.CriticalDamageFactor,
            SkillsData = [.. Lines(dragon, stats).SelectMany(line => Present(config, line))],
        };
    }

    /// <summary>The skill that a dragon has, and those that will take its place; all of them for one that it has not reached yet.</summary>
    public static List<DragonData.SkillData> GetSkillWithUpgrades(this GameConfig config, string skillId, string dragonConfigId, int level)
    {
        if (config.DragonsConfig.GetConfig(dragonConfigId) is not { } dragon) return [];
        var line = Lines(dragon, dragon.GetStats(level)).FirstOrDefault(line => line.Skills.Contains(skillId));
        if (line.Skills == null) return [];
        int from = line.Current == skillId ? line.Skills.IndexOf(skillId) : 0;
        return [.. line.Skills.Skip(from).Select(id => config.CreateSkillData(line.IsPassive, id, unlocked: id == line.Current))];
    }

    public static DragonData.SkillData CreateSkillData(this GameConfig config, bool isPassive, string id, bool unlocked)
    {
        var skill = isPassive ? null : config.SkillsConfig.GetSkillConfig(id);
        var ability = isPassive ? config.PassiveAbilitiesConfig.GetConfig(id) : null;
        string prefix = isPassive ? "skill.passive" : "skill";
        return new()
        {
            Id = id,
            Icon = skill?.IconId ?? ability?.PassiveIcon ?? "",
            Rarity = skill?.Rarity ?? ability?.Rarity ?? default,
            NameIds = $"{prefix}.{id}.name",
            DescriptionIds = $"{prefix}.{id}.description",
            UnlockIds = $"skill.passive.{id}.unlock",
            Unlocked = unlocked,
            IsPassive = isPassive,
        };
    }

    /// <summary>A skill that comes later shows, too.</summary>
    static IEnumerable<DragonData.SkillData> Present(GameConfig config, (bool IsPassive, string? Current, List<string> Skills) line)
    {
        bool has = !string.IsNullOrEmpty(line.Current);
        if (has || line.Skills.Count > 0) yield return config.CreateSkillData(line.IsPassive, has ? line.Current! : line.Skills[0], has);
    }

    /// <summary>Skills that follow each other: the active one and two passive ones.</summary>
    static (bool IsPassive, string? Current, List<string> Skills)[] Lines(DragonConfig dragon, DragonConfig.StatsData stats) =>
    [
        (false, stats.SkillConfigId, dragon.AllSkillConfigIds()),
        (true, stats.PassiveConfigId1, dragon.AllPassiveConfigIds1()),
        (true, stats.PassiveConfigId2, dragon.AllPassiveConfigIds2()),
    ];
}
