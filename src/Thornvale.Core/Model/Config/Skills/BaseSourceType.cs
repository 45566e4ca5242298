/*
 * Names the stats, the invoker's or the target's, that AttackSkillConfig, HealSkillConfig and
 * BombTimedEffectConfig can scale from. UNDEFINED is zero, so it is what those records hold when
 * they name no stat.
 */
using Newtonsoft.Json;
using Thornvale.Core.Model.Json;

namespace Thornvale.Core.Model.Config;

/// <summary>The stat that an amount is computed from.</summary>
[JsonConverter(typeof(StringOptionalEnumConverter<BaseSourceType>))]
public enum BaseSourceType
{
    UNDEFINED,
    INVOKER_ATTACK,
    INVOKER_DEFENSE,
    INVOKER_HEALTH,
    INVOKER_MISSING_HEALTH,
    INVOKER_MAX_HEALTH,
    INVOKER_SPEED,
    INVOKER_ACCURACY,
    INVOKER_RESISTANCE,
    INVOKER_MANA_GAIN,
    TARGET_ATTACK,
    TARGET_DEFENSE,
    TARGET_HEALTH,
    TARGET_MISSING_HEALTH,
    TARGET_MAX_HEALTH,
    TARGET_SPEED,
    TARGET_ACCURACY,
    TARGET_RESISTANCE,
    TARGET_MANA_GAIN,
}
