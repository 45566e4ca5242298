using static Thornvale.Core.Model.Config.SkillScope;

namespace Thornvale.Combat.Rules;

/// <summary>How many creatures a skill affects.</summary>
public enum SkillRange
{
    UNDEFINED,
    SINGLE_TARGET,
    AREA_OF_EFFECT,
    CHAIN,
}

public static class SkillRangeHelper
{
    public static SkillRange GetRange(ISkill skill) => skill.Config.Scope switch
    {
        var scope when IsSingleTarget(scope) => SkillRange.SINGLE_TARGET,
        var scope when IsAreaOfEffect(scope) => SkillRange.AREA_OF_EFFECT,
        var scope when IsChain(scope) => SkillRange.CHAIN,
        _ => SkillRange.UNDEFINED,
    };

    public static bool IsSingleTarget(SkillScope scope) => scope is (>= SELF and <= ATTACKER_RANDOM_AVOID_SELF) or DEFENDER_TARGET or DEFENDER_RANDOM;

    public static bool IsAreaOfEffect(SkillScope scope) =>
        scope is ATTACKER_ALL or ATTACKER_ALL_EXCLUDE_SELF or ATTACKER_ALL_EXCLUDE_TARGET or DEFENDER_ALL or DEFENDER_ALL_EXCLUDE_TARGET;

    public static bool IsChain(SkillScope scope) => scope is ATTACKER_CHAIN or DEFENDER_CHAIN;
}
