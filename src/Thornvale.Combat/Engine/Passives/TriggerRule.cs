namespace Thornvale.Combat.Engine;

/// <summary>When a passive ability works, how strongly, and how often it did. All triggers of one ability share it.</summary>
sealed class TriggerRule(PredicateSkillCondition condition, SkillModificatorFormula modificatorFormula, BattleSkillData battleSkillData)
{
    public BattleSkillData Data => battleSkillData;

    public bool Applies(CreatureBattleState? subject, ActionResults results = default) => condition(subject, battleSkillData, results);

    public float GetStrength(CreatureBattleState? subject, ActionResults results = default) => modificatorFormula(subject, battleSkillData, results);
}

/// <summary>A trigger that remembers its activations.</summary>
abstract class RuledTrigger(TriggerRule rule) : IEffectTrigger
{
    protected TriggerRule Rule => rule;

    public void ResetCounter(bool wave, bool turn, bool round) => rule.Data.ResetCounter(wave, turn, round);
}
