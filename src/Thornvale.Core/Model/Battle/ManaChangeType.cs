namespace Thornvale.Core.Model.Battle;

/// <summary>Where a change of mana came from.</summary>
public enum ManaChangeType
{
    UNDEFINED,
    COST,
    SKILL,
    TIMED_EFFECT,
    COLLECT_TILE,
    TUTORIAL,
    DEBUG,
    REAP,
    BOOSTER,
}
