namespace Thornvale.Combat.Rules;

/// <summary>
/// Turns the texts of a configuration into the functions that skills and passive effects call. A text that cannot be read throws here,
/// while the battle is built; an error in the running battle is reported and answered with false or 0.
/// </summary>
public static class BattleSkillContextHelper
{
    static readonly PredicateActivationCondition AlwaysActive = (_, _, _) => true;
    static readonly PredicateSkillCondition AlwaysApplies = (_, _, _) => true;
    static readonly SkillModificatorFormula Unchanged = (_, _, _) => 1;

    public static PredicateActivationCondition GetActivationCondition(string id, string? condition, BattleSkillContext context)
    {
        if (string.IsNullOrEmpty(condition))
            return AlwaysActive;
        var formula = ThornvaleScript.Compile(ThornvaleScript.Parse(condition), context);
        return (targets, skill, results) => ThornvaleScript.IsTrue(context.Evaluate(id, formula, targets, skill, results));
    }

    public static PredicateSkillCondition GetTargetCondition(string id, string? condition, BattleSkillContext context)
    {
        if (string.IsNullOrEmpty(condition))
            return AlwaysApplies;
        var formula = ThornvaleScript.Compile(ThornvaleScript.Parse(condition), context);
        return (target, skill, results) => ThornvaleScript.IsTrue(context.Evaluate(id, formula, target, skill, results));
    }

    public static SkillModificatorFormula GetModFormula(string id, string? modificatorFormula, BattleSkillContext context)
    {
        if (string.IsNullOrEmpty(modificatorFormula))
            return Unchanged;
        var formula = ThornvaleScript.Compile(ThornvaleScript.Parse(modificatorFormula), context);
        return (target, skill, results) => context.Evaluate(id, formula, target, skill, results);
    }
}
