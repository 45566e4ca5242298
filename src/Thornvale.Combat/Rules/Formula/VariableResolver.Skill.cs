/*
 * Builds the readers of skill paths, whether the skill comes from the context, from a creature or
 * from a passive effect's root. The path is matched once, at compile time, and the skill is handed
 * over at evaluation. The order of the cases decides: a first word that no earlier case catches is
 * looked up as a value of the skill.
 */
using System.Globalization;
using static Thornvale.Combat.Rules.ThornvaleScript;

namespace Thornvale.Combat.Rules;

/// <summary>The variables of a skill: what it remembers, how often it fired, and chance.</summary>
sealed partial class VariableResolver
{
    Func<IBattleSkillData, float>? Skill(string[] path)
    {
        switch (path)
        {
            case ["random", ..]:
                return _ => context.Battlefield.Random.NextFloat();
            // The segment after the percentage has no meaning, but formulas carry it.
            case ["c_random", var percent, _, ..] when float.TryParse(percent, CultureInfo.InvariantCulture, out var chance):
                // A percentage of 25 gives 1 when the draw is at most 0.25; each evaluation draws
                // anew.
                return _ => ToNumber(chance / 100 >= context.Battlefield.Random.NextFloat());
            // Without this case the last one would look c_random up as a named value.
            case ["c_random", ..]:
                return null;
            case ["root", .. var rest]:
                return Skill(rest) is { } read ? data => data.Root is { } root ? read(root) : Unsupported() : null;
            // Alone, either word reads as 0 when the skill cannot resolve it, while a counter with
            // a name fails.
            case [("threshold" or "counter") and var value]:
                return data => data.TryResolveValue(value, out var number) ? number : 0;
            case ["threshold", ..]:
                return Skill(["threshold"]);
            case ["counter", var value, ..]:
                return NamedValue(value);
            case ["once_per", var period, ..]:
                // Gives 1 while the period's count is still 0; an unknown period fails.
                return data => data.TryGetActivationCounter(period, out var count) ? ToNumber(count == 0) : Unsupported();
            case ["activations_count", var period, ..]:
                return data => data.TryGetActivationCounter(period, out var count) ? count : Unsupported();
            case ["once_per" or "activations_count"]:
                return null;
            case ["mode", .. var names]:
                var mode = Mode(names);
                return _ => mode();
            case [var value, ..]:
                return NamedValue(value);
            default:
                return null;
        }
    }

    /// <summary>
    /// An unknown name is noticed only at evaluation, when the skill cannot resolve it.
    /// </summary>
    Func<IBattleSkillData, float> NamedValue(string value) => data => data.TryResolveValue(value, out var number) ? number : Unsupported();
}
