namespace Thornvale.Combat.Engine;

/// <summary>What the passive effects of both sides add to a board attack.</summary>
public struct BoardAttackMod
{
    public float DamageMultiplier { get; set; }
    public float ArmorPiercing { get; set; }
    public bool RestrainCriticalHits { get; set; }
}

/// <summary>What they add to an attack skill.</summary>
public struct SkillAttackMod
{
    public float DamageMultiplier { get; set; }
    public int AccuracyModificator { get; set; }
    public float ArmorPiercing { get; set; }
    public bool RestrainCriticalHits { get; set; }
}

/// <summary>What they add to the healing and mana of a skill.</summary>
public struct SkillMod
{
    public float HealMultiplier { get; set; }
    public float ManaMultiplier { get; set; }
}

/// <summary>Adds to the attacks or skills of its creature, or to those that hit it.</summary>
public interface IModificator<TMod> : IEffectTrigger where TMod : struct
{
    /// <summary>The other creature is the target of the attack, or the attacker.</summary>
    void Evaluate(CreatureBattleState other, ref TMod mod);
}

public interface IAttackerModificator<TMod> : IModificator<TMod> where TMod : struct;

public interface ITargetModificator<TMod> : IModificator<TMod> where TMod : struct;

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
