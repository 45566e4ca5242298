/*
 * Chooses the class of a timed effect from the Category in its JSON. The first Create parses the
 * text, and the second maps the category to the class with the fields it needs. A missing or
 * unknown category is logged and gives a plain TimedEffectConfig instead of an exception.
 */
using Newtonsoft.Json.Linq;
using Thornvale.Core.Shared;
using static Thornvale.Core.Model.Config.TimedEffectCategory;

namespace Thornvale.Core.Model.Config;

/// <summary>Reads each timed effect into the class that its category needs.</summary>
sealed class TimedEffectConfigConverter : VariantConverter<TimedEffectConfig>
{
    protected override TimedEffectConfig Create(JObject json, Type declaredType)
    {
        // Only an absent property ends here; an explicit null is still a token and fails the parse
        // further down.
        if (json["Category"] is not { } text)
        {
            // Logged before the record is emptied, since the message prints its content.
            CrashlyticsLogger.CrashlyticsLog($"Cannot parse Timed Effect {json}. Will convert to {UNDEFINED}");
            json.RemoveAll(); // the effect stays empty, so that nobody finds it
            return new TimedEffectConfig();
        }
        // A failed parse leaves the category at its default, UNDEFINED, so the call below still
        // gets a usable value.
        if (!Enum.TryParse<TimedEffectCategory>(text.ToString(), out var category))
            CrashlyticsLogger.CrashlyticsLog($"Cannot parse Timed Effect Category {text}. Will convert to {UNDEFINED}");
        return Create(category);
    }

    /// <summary>
    /// ModNumberStatTimedEffectConfig keeps ChangeValue as a float and
    /// NumberChangingTimedEffectConfig as an int, so moving a category between them changes which
    /// values it can hold.
    /// </summary>
    static TimedEffectConfig Create(TimedEffectCategory category) => category switch
    {
        MOD_CRITICAL_CHANCE or MOD_CRIRITAL_DAMAGE or MOD_RESISTANCE or MOD_MANA_GAIN or MOD_ACCURACY or MOD_DEFENSE or MOD_ATTACK or MOD_SPEED
            or MATCH_COUNT or ATTACK_DAMAGE_MODIFIER or ABILITY_DAMAGE_MODIFIER or APPLY_MANA_MODIFIER
            or HEAL_RECEIVED_MOD or RESURRECT_HEAL_RECEIVED_MOD => new ModNumberStatTimedEffectConfig(),
        DEFENSE_FROM_TILE_COLOR or ATTACK_TILE_COLOR or CREATURE_COLOR => new ModColorTimedEffectConfig(),
        HEALTH_CHANGING or REFLECT or SHIELD or MANA_CHANGING or ASSASSIN_MARK or LIFE_LEECH or MANA_LEECH
            or VAMPIRISM or PINATA => new NumberChangingTimedEffectConfig(),
        BOMB => new BombTimedEffectConfig(),
        _ => new TimedEffectConfig(),
    };
}
