namespace Thornvale.Client.Services.Skills;

/// <summary>The one statistic that a leader raises.</summary>
/// <param name="Name">Also the name of its icon; empty when there is none.</param>
/// <param name="IsPercent">A share, not a number.</param>
public readonly record struct LeaderStat(string Name, float Value, bool IsPercent);

/// <summary>What screens ask about skills: their levels, and what a leader does for the team.</summary>
public sealed class SkillsService(GameConfig config, ILog log)
{
    public bool CanSkillBeLeveled(string skillId) => config.SkillsLevelsConfig.GetLevelsSkillConfig(skillId) != null;
    /// <returns>0 for a skill without levels.</returns>
    public int GetSkillMaxLevel(string skillId) => config.SkillsLevelsConfig.GetLevelsSkillConfig(skillId)?.MaxLevel ?? 0;
    public BaseSkillConfig? GetActiveSkillConfig(string skillId) => config.SkillsConfig.GetSkillConfig(skillId);
    public PassiveAbilityConfig? GetPassiveSkillConfig(string skillId) => config.PassiveAbilitiesConfig.GetConfig(skillId);
    public PassiveAbilityConfig? GetLeaderSkillConfig(string skillId) => GetPassiveSkillConfig(skillId);

    public LeaderStat GetLeaderStats(PassiveAbilityConfig ability)
    {
        var parts = ability.Category == "composite" ? ability.ElementIds.Select(GetPassiveSkillConfig).OfType<PassiveAbilityConfig>() : [];
        foreach (string id in parts.Prepend(ability).SelectMany(part => part.CreatureMods))
            if (config.CreatureMods.GetConfig(id) is { } mod && StatOf(mod) is { } stat) return stat;
        log.Error($"Skill: {ability.PassiveAbilityId} is unsupported leader skill. Category: {ability.Category}");
        return new("", 0, false);
    }

    static LeaderStat? StatOf(CreatureModConfig mod) => mod.Category switch
    {
        CreatureModCategory.MOD_HEALTH or CreatureModCategory.MOD_BASE_HEALTH => new("health", mod.ChangeFactor, true),
        CreatureModCategory.MOD_ATTACK or CreatureModCategory.MOD_BASE_ATTACK => new("attack", mod.ChangeFactor, true),
        CreatureModCategory.MOD_DEFENSE or CreatureModCategory.MOD_BASE_DEFENSE => new("defense", mod.ChangeFactor, true),
        CreatureModCategory.MOD_SPEED or CreatureModCategory.MOD_BASE_SPEED =>
            mod.ChangeFactor != 0 ? new("speed", mod.ChangeFactor, true) : new("speed", mod.ChangeValue, false),
        CreatureModCategory.MOD_CRITICAL_CHANCE or CreatureModCategory.MOD_BASE_CRITICAL_CHANCE => new("cri_chance", mod.ChangeValue, true),
        CreatureModCategory.MOD_CRITICAL_DAMAGE or CreatureModCategory.MOD_BASE_CRITICAL_DAMAGE => new("cri_damage", mod.ChangeValue, true),
        CreatureModCategory.MOD_RESISTANCE or CreatureModCategory.MOD_BASE_RESISTANCE => new("resistance", mod.ChangeValue / 100, true),
        CreatureModCategory.MOD_MANA_GAIN or CreatureModCategory.MOD_BASE_MANA_GAIN => new("mana", mod.ChangeFactor, true),
        CreatureModCategory.MOD_ACCURACY or CreatureModCategory.MOD_BASE_ACCURACY => new("accuracy", mod.ChangeValue / 100, true),
        _ => null,
    };
}
