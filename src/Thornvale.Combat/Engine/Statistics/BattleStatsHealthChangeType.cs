namespace Thornvale.Combat.Engine;

/// <summary>The kinds of damage and healing that the statistics keep apart.</summary>
public enum BattleStatsHealthChangeType
{
    UNDEFINED,
    BLOCK,
    SKILL,
    STATUS,
}

public static class HealthChangeTypeConvert
{
    public static BattleStatsHealthChangeType ToBattleStatsHealthChangeType(this HealthChangeType healthChangeType) => healthChangeType switch
    {
        HealthChangeType.BLOCK_ATTACK => BattleStatsHealthChangeType.BLOCK,
        HealthChangeType.HEAL or HealthChangeType.RESURRECT or HealthChangeType.LIFE_STEAL or HealthChangeType.SKILL_ATTACK
            or HealthChangeType.LIFE_BALANCE => BattleStatsHealthChangeType.SKILL,
        HealthChangeType.REFLECT or HealthChangeType.TIMED_EFFECT => BattleStatsHealthChangeType.STATUS,
        HealthChangeType.UNDEFINED or HealthChangeType.REVIVE or HealthChangeType.DEBUG => BattleStatsHealthChangeType.UNDEFINED,
        _ => throw new ArgumentOutOfRangeException(nameof(healthChangeType), healthChangeType, null),
    };
}
