namespace Thornvale.Core.Model.Config;

/// <summary>One relic at one level, with all that screens show of it.</summary>
public readonly record struct RelicData(RelicConfig Config, int Level, int MaxLevel, string LeveledPassiveEffectId)
{
    public const int Nobody = -1;

    public string Name => Config.Name;
    public string Icon => Config.Icon;
    public CreatureRarity Rarity => Config.Rarity;
    public RelicRole Role => Config.Role;
    /// <summary>The hero who wears it.</summary>
    public int UsedBy { get; init; } = Nobody;
    /// <summary>Its key among the player's relics; -1 for one that nobody owns, or somebody else.</summary>
    public int CollectionId { get; init; } = Nobody;
}

public static class RelicDataExtensions
{
    /// <param name="level">Counted from 0.</param>
    /// <returns>Nothing for a relic that the configuration does not know.</returns>
    public static RelicData? GetRelicData(this GameConfig config, string relicId, int level = 0) =>
        config.RelicsConfig.GetRelicConfig(relicId) is { } relic && config.SkillsLevelsConfig.GetLevelsSkillConfig(relic.PassiveEffectId) is { } levels
            ? new RelicData(relic, level, levels.MaxLevel - 1, levels.Levels[Math.Clamp(level, 0, levels.MaxLevel - 1)])
            : null;
}
