using Newtonsoft.Json;
using Thornvale.Core.Model.Json;

namespace Thornvale.Core.Model.Config;

[JsonConverter(typeof(StringOptionalEnumConverter<SkillTargetProperty>))]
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
