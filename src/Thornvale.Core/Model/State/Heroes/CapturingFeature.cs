namespace Thornvale.Core.Model.State;

/// <summary>What holds a hero, so that nothing else may use it.</summary>
public enum CapturingFeature
{
    NONE,
    TRAINING_ARENA,
    TITAN_EXHAUSTED,
    HERO_LEVEL_MAXED,
    HERO_LOCKED,
    TEAM_FULL,
    PVP_DEFENDER,
    FUSION_INFO,
    FUSION_LOCK,
    GUILD_WAR_TEAM,
    GUILD_WAR_ATTACK,
    GUILD_WAR_ATTACK_LIMIT,
    HERO_DUPLICATE,
    TAVERN_MISSION,
    /// <summary>The rules of a battle are against him. Only its own screens say so: no record of a hero has it.</summary>
    BATTLE_RULES,
}
