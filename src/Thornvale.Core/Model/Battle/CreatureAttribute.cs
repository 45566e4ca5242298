using Newtonsoft.Json;
using Thornvale.Core.Model.Json;

namespace Thornvale.Core.Model.Battle;

[JsonConverter(typeof(StringOptionalEnumConverter<CreatureAttribute>))]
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
