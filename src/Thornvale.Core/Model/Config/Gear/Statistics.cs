/*
 * Names the statistics that a StatModifier can refer to; UNDEFINED is its default.
 */
namespace Thornvale.Core.Model.Config;

public enum Statistics
{
    UNDEFINED,
    HEALTH,
    ATTACK,
    DEFENSE,
    SPEED,
    RESISTANCE,
    ACCURACY,
    CRI_CHANCE,
    CRI_DAMAGE,
    MANA,
}
