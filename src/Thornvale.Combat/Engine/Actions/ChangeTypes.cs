namespace Thornvale.Combat.Engine;

/// <summary>What caused a change of health or shield.</summary>
public enum HealthChangeType
{
    UNDEFINED,
    HEAL,
    RESURRECT,
    LIFE_STEAL,
    REFLECT,
    TIMED_EFFECT,
    BLOCK_ATTACK,
    SKILL_ATTACK,
    LIFE_BALANCE,
    REVIVE,
    DEBUG,
}

/// <summary>How strong the attack's colour is against the target.</summary>
public enum HealthChangePower
{
    VERY_WEAK = -2,
    WEAK,
    NORMAL,
    STRONG,
    VERY_STRONG,
}

/// <summary>What became of a timed effect.</summary>
public enum TimedEffectChangeType
{
    UNDEFINED,
    NEW,
    NEW_REPLACE,
    UPDATE,
    EXPIRED,
    STRIPED,
    CLEANSE,
    RESISTED,
    FULL,
    BLOCKED,
}
