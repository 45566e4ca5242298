namespace Thornvale.Combat.Engine;

/// <summary>Adds a strength to what a computation collects.</summary>
delegate void ModEvaluator<TMod>(float mod, ref TMod collected) where TMod : struct;

/// <summary>Bends the numbers of an attack or skill while it is computed, if the other creature meets the condition.</summary>
abstract class Modificator<TMod>(TriggerRule rule, ModEvaluator<TMod> evaluator) : RuledTrigger(rule), IModificator<TMod> where TMod : struct
{
    public void Evaluate(CreatureBattleState other, ref TMod mod)
    {
        if (!Rule.Applies(other))
            return;
        evaluator(Rule.GetStrength(other), ref mod);
        Rule.Data.IncreaseCounter();
    }
}

sealed class AttackerModificator<TMod>(TriggerRule rule, ModEvaluator<TMod> evaluator)
    : Modificator<TMod>(rule, evaluator), IAttackerModificator<TMod> where TMod : struct;

sealed class TargetModificator<TMod>(TriggerRule rule, ModEvaluator<TMod> evaluator)
    : Modificator<TMod>(rule, evaluator), ITargetModificator<TMod> where TMod : struct;
