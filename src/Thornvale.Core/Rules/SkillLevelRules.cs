namespace Thornvale.Core.Rules;

/// <summary>How far a hero's skills can still be raised. His record counts their levels from 0.</summary>
public static class SkillLevelRules
{
    public static int GetOpenActiveLevels(this Creature hero, SkillsLevelsConfig config) => Open(config, hero.SkillConfigId, hero.SkillLevel);

    /// <summary>Of his first passive ability, which stands for all.</summary>
    public static int GetOpenPassiveLevels(this Creature hero, SkillsLevelsConfig config) =>
        Open(config, hero.PassiveAbilities.FirstOrDefault(""), hero.PassiveSkillLevel);

    /// <summary>Whether a hero of this rarity and colour can learn from the book.</summary>
    public static bool CanTeach(this SkillbooksConfig config, string book, Creature hero) =>
        config.GetConfig(book) != null && config.GetRarity(book) >= hero.Rarity && config.GetWorkingColors(book).Contains(hero.Color);

    static int Open(SkillsLevelsConfig config, string skillId, int level) =>
        config.GetLevelsSkillConfig(skillId) is { } levels ? Math.Max(0, levels.MaxLevel - 1 - level) : 0;
}
