/*
 * Names the kinds of timed effect that TimedEffectConfigConverter parses from a record's Category.
 * A kind that its switch does not list, such as STUN, is read as a plain TimedEffectConfig,
 * without a number or colour.
 */
using Newtonsoft.Json;
using Thornvale.Core.Model.Json;

namespace Thornvale.Core.Model.Config;

/// <summary>The kind of a timed effect; selects the class of its record.</summary>
[JsonConverter(typeof(StringOptionalEnumConverter<TimedEffectCategory>))]
public enum TimedEffectCategory
{
    UNDEFINED,
    MOD_CRITICAL_CHANCE,
    /// <summary>
    /// The data has to spell the name exactly like this, because the converter parses it as text.
    /// </summary>
    MOD_CRIRITAL_DAMAGE,
    MOD_RESISTANCE,
    MOD_MANA_GAIN,
    MOD_ACCURACY,
    MOD_DEFENSE,
    MOD_ATTACK,
    MOD_SPEED,
    DEFENSE_FROM_TILE_COLOR,
    ATTACK_TILE_COLOR,
    HEALTH_CHANGING,
    CREATURE_COLOR,
    UNRECOVERABLE,
    UNKILLABLE,
    IMMUNITY,
    PROVOKE,
    SILENCE,
    REFLECT,
    FREEZE,
    TAUNT,
    SLEEP,
    CURSE,
    STUN,
    SHARE_DAMAGE,
    MATCH_COUNT,
    ATTACK_DAMAGE_MODIFIER,
    ABILITY_DAMAGE_MODIFIER,
    SHIELD,
    MANA_CHANGING,
    ASSASSIN_MARK,
    LIFE_LEECH,
    MANA_LEECH,
    VAMPIRISM,
    BOMB,
    STATUS_BLOCK,
    SPELL_SHIELD,
    APPLY_MANA_MODIFIER,
    RESTRAIN_CRITICAL_HITS,
    HEAL_RECEIVED_MOD,
    RESURRECT_HEAL_RECEIVED_MOD,
    INDESTRUCTIBLE,
    PINATA,
}
