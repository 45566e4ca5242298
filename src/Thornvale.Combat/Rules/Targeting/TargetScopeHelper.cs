namespace Thornvale.Combat.Rules;

/// <summary>The side that a skill affects.</summary>
public enum TargetScope
{
    UNDEFINED,
    SELF,
    ALLIES,
    OPPONENTS,
}

public static class TargetScopeHelper
{
    public static TargetScope GetTargetScope(SkillScope skillScope) => skillScope switch
    {
        var scope when TargetSelf(scope) => TargetScope.SELF,
        var scope when TargetAllies(scope) => TargetScope.ALLIES,
        var scope when TargetOpponents(scope) => TargetScope.OPPONENTS,
        _ => TargetScope.UNDEFINED,
    };

    public static bool TargetSelf(SkillScope scope) => scope == SkillScope.SELF;

    public static bool TargetAllies(SkillScope scope) => scope is >= SkillScope.ATTACKER_TARGET and <= SkillScope.ATTACKER_CHAIN;

    public static bool TargetOpponents(SkillScope scope) => scope is >= SkillScope.DEFENDER_TARGET and <= SkillScope.DEFENDER_CHAIN;
}
