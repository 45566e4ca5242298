namespace Thornvale.Combat.Engine;

/// <summary>Heals the holder by a share of the damage that it has just dealt.</summary>
abstract class LifeStealHitEffect(CreatureBattleState invoker, TriggerRule rule, float changeFactor) : RuledTrigger(rule)
{
    protected void LifeSteal(BattleActionChanges changes)
    {
        var total = HealSystem.LifeSteal(
            invoker, changes, changeFactor, HealthChangeType.LIFE_STEAL, "", target => Rule.Applies(target), target => Rule.GetStrength(target));
        if (total > 0)
            Rule.Data.IncreaseCounter();
    }
}

sealed class AttackerBoardHitLifeStealEffect(CreatureBattleState invoker, TriggerRule rule, float changeFactor)
    : LifeStealHitEffect(invoker, rule, changeFactor), IAttackerBoardHitEffect
{
    public void AttackerBoardHitEffect(CreatureBattleState attacker, BattleActionChanges changes) => LifeSteal(changes);
}

sealed class AttackerSkillHitLifeStealEffect(CreatureBattleState invoker, TriggerRule rule, float changeFactor)
    : LifeStealHitEffect(invoker, rule, changeFactor), IAttackerSkillHitEffect
{
    public void AttackerSkillHitEffect(CreatureBattleState attacker, BattleActionChanges changes) => LifeSteal(changes);
}
