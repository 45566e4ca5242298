/*
 * Names what a TargetRule compares creatures by; its Direction picks the highest or lowest.
 */
namespace Thornvale.Core.Model.Config;

public enum SkillTargetProperty
{
    UNDEFINED,
    HEALTH,
    MANA,
    ATTACK,
    DEFENSE,
    CRIT_DAMAGE,
    CRIT_CHANCE,
    SPEED,
    MANA_REGEN,
    RESISTANCE,
    ACCURACY,
    QUEUE,
    BUFF,
    DEBUFF,
    SHIELD,
    POSITION,
}
