namespace Thornvale.Core.Model.Battle;

public enum CreatureAttribute
{
    MAX_HEALTH,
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
    MISSING_HEALTH,
    REMAINING_HEALTH,
}
