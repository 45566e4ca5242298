/*
 * Builds readers for the attributes of a creature, or of a dragon that owns the ability. Creature
 * and Dragon choose the reader from the path once, at compile time; it is handed the creature or
 * dragon at evaluation. Special paths are matched first, then those of TimedEffects, and the
 * tables of plain values come last. Null stands for a path without a reader, which the caller
 * turns into one that fails. Listed turns enum names into values before the reader is built, so an
 * evaluation only compares.
 */
using static Thornvale.Combat.Rules.ThornvaleScript;

namespace Thornvale.Combat.Rules;

/// <summary>The variables of creatures and dragons.</summary>
sealed partial class VariableResolver
{
    /// <summary>
    /// The readers take the creature as an argument and use no context, so one static table serves
    /// all resolvers. Keys are matched exactly, including case, and flags are given as 1 or 0.
    /// </summary>
    static readonly Dictionary<string, Func<CreatureBattleState, float>> CreatureValues = new()
    {
        ["id"] = creature => creature.Id,
        ["health"] = creature => creature.Health,
        ["max_health"] = creature => creature.MaxHealth,
        ["missing_health"] = creature => creature.GetMissingHealth(),
        ["remaining_health"] = creature => creature.GetRemainingHealth(),
        ["full_health"] = creature => ToNumber(creature.HasFullHealth()),
        ["mana"] = creature => creature.Mana,
        ["mana_percentage"] = creature => creature.GetRemainingMana(),
        ["full_mana"] = creature => ToNumber(creature.HasFullMana()),
        ["attack"] = creature => creature.TotalAttack,
        ["defense"] = creature => creature.Defense,
        ["accuracy"] = creature => creature.Accuracy,
        ["resistance"] = creature => creature.Resistance,
        ["critical_rate"] = creature => creature.CriticalChance,
        ["critical_damage"] = creature => creature.CriticalDamageFactor,
        ["mana_gain"] = creature => creature.ManaGainFactor,
        ["speed_gain"] = creature => creature.SpeedGainFactor,
        ["position"] = creature => creature.Position,
        ["queue_place"] = creature => creature.QueuePlace,
        ["recast_counter"] = creature => creature.RecastCounter,
        ["active_skill_level"] = creature => creature.Creature.SkillLevel,
        ["root_passive_skill_level"] = creature => creature.Creature.PassiveSkillLevel,
        ["alive"] = creature => ToNumber(creature.Alive),
        ["awake"] = creature => ToNumber(creature.Awake),
        ["is_leader"] = creature => ToNumber(creature.LeaderPassiveProvider != null),
        ["skill_ready"] = creature => ToNumber(creature.SkillReady),
    };

    /// <summary>
    /// Reached only through owner, when the owner is a dragon. A name that stands only in the
    /// creature table, such as health, is unsupported for a dragon.
    /// </summary>
    static readonly Dictionary<string, Func<TeamCommander, float>> DragonValues = new()
    {
        ["id"] = dragon => dragon.Id,
        ["mana"] = dragon => dragon.Mana,
        ["mana_percentage"] = dragon => dragon.GetRemainingMana(),
        ["full_mana"] = dragon => ToNumber(dragon.HasFullMana()),
        ["skill_ready"] = dragon => ToNumber(dragon.SkillReady),
        ["attack"] = dragon => dragon.TotalAttack,
        ["critical_rate"] = dragon => dragon.CriticalRateFactor,
        ["critical_damage"] = dragon => dragon.CriticalDamageFactor,
        ["recast_counter"] = dragon => dragon.RecastCounter,
    };

    Func<CreatureBattleState, float>? Creature(string[] path)
    {
        switch (path)
        {
            // A word that Side does not know falls through to the last case, is found in no table
            // and ends as null.
            case ["team", var word, ..] when Side(word) is { } side:
                return creature => IsOn(side, creature);
            case ["creature_counter", var counter, ..]:
                // A counter that the creature does not have reads as 0 and does not fail.
                return creature => creature.TryGetCustomCounter(counter, out var value) ? value : 0;
            case ["color", .. var names]:
                // The names are alternatives: one match gives 1. A name that fits no enum value is
                // dropped, and an empty list gives 0. Faction, class and size follow the same
                // rule.
                var colors = Listed<TileColor>(names);
                return creature => ToNumber(colors.Contains(creature.CreatureColor));
            case ["faction", .. var names]:
                var factions = Listed<CreatureFaction>(names);
                return creature => ToNumber(factions.Contains(creature.Faction));
            case ["class", .. var names]:
                var classes = Listed<CreatureClass>(names);
                return creature => ToNumber(classes.Contains(creature.Creature.Class));
            case ["size", .. var names]:
                var sizes = Listed<CreatureSize>(names);
                return creature => ToNumber(sizes.Contains(creature.Creature.Size));
            case ["creature_id", .. var ids]:
                return creature => ToNumber(ids.Contains(creature.Creature.CreatureConfigId));
            // What follows active_skill is read by the rules of skill paths, but on this
            // creature's own skill. If Skill refuses the rest, the path ends as null.
            case ["active_skill", .. var skill] when Skill(skill) is { } read:
                return creature => read(creature.BattleSkillData);
            case ["root_passive_skill", .. var skill] when Skill(skill) is { } read:
                // Only the first passive effect is looked at; when there is none, or it has no
                // root, the evaluation fails.
                return creature => creature.PassiveEffects is [{ Root: { } root }, ..] ? read(root) : Unsupported();
            // This must stay last among the filled paths because it accepts any first segment.
            case [var value, ..]:
                return TimedEffects(path) ?? CreatureValues.GetValueOrDefault(value);
            default:
                return null;
        }
    }

    static Func<CreatureBattleState, float>? TimedEffects(string[] path)
    {
        switch (path)
        {
            case ["timed_effects", "count", ..]:
                return creature => creature.TimedEffects.Count;
            case ["timed_effects", "buff_count", ..]:
                return creature => Count(creature, effect => effect.Beneficial);
            // Whatever is not beneficial counts as a debuff, so the two counts add up to the
            // total: 5 effects with 2 beneficial ones give 2 and 3.
            case ["timed_effects", "debuff_count", ..]:
                return creature => Count(creature, effect => !effect.Beneficial);
            case ["timed_effects_category", .. var names]:
                var listed = Listed<TimedEffectCategory>(names);
                return creature => ToNumber(creature.TimedEffects.Exists(effect => listed.Contains(effect.Category)));
            // With two of three effects in the listed categories, timed_effects_category gives 1
            // and this path gives 2. The two id paths below differ in the same way.
            case ["timed_effects_category_count", .. var names]:
                var counted = Listed<TimedEffectCategory>(names);
                return creature => Count(creature, effect => counted.Contains(effect.Category));
            case ["timed_effects_id", .. var ids]:
                return creature => ToNumber(creature.TimedEffects.Exists(effect => HasId(effect, ids)));
            case ["timed_effects_id_count", .. var ids]:
                return creature => Count(creature, effect => HasId(effect, ids));
            default:
                return null;
        }
    }

    /// <summary>
    /// Class, size and timed effects have neither a case here nor an entry in the table, so for a
    /// dragon they get null.
    /// </summary>
    Func<TeamCommander, float>? Dragon(string[] path)
    {
        switch (path)
        {
            case ["team", var word, ..] when Side(word) is { } side:
                return dragon => IsOn(side, dragon);
            case ["color", .. var names]:
                var colors = Listed<TileColor>(names);
                return dragon => ToNumber(colors.Contains(dragon.DragonData.Color));
            case ["creature_id", .. var ids]:
                return dragon => ToNumber(ids.Contains(dragon.DragonData.DragonConfigId));
            case [var value, ..]:
                return DragonValues.GetValueOrDefault(value);
            default:
                return null;
        }
    }

    /// <summary>
    /// The parameter type lets creatures and dragons share this test. The side is asked at each
    /// evaluation, and one that depends on a missing creature, such as target without a target,
    /// fails.
    /// </summary>
    float IsOn(Func<BattleTeam?> side, SkillInvoker who) => side() is { } team ? ToNumber(who.Team == team) : Missing();

    static int Count(CreatureBattleState creature, Predicate<TimedEffect> condition)
    {
        var count = 0;
        foreach (var effect in creature.TimedEffects)
        {
            if (condition(effect))
                count++;
        }
        return count;
    }

    /// <summary>
    /// Only the effect's id is lowered, so the listed ids must be in lower case to match.
    /// </summary>
    static bool HasId(TimedEffect effect, string[] ids) => ids.Contains(effect.Config.TimedEffectId.ToLowerInvariant());
}
