namespace Thornvale.Combat.Rules;

/// <summary>Gives a creature a shield that takes damage in place of its health.</summary>
sealed class ShieldTimedEffect(NumberChangingTimedEffectConfig config, int turnsLeft, SkillInvoker source) : TimedEffect(config, turnsLeft, source)
{
    int ValueFor(CreatureBattleState target)
    {
        var value = config.ChangeValue + Rounding.ToInt(config.ChangeFactor * target.MaxHealth);
        return Math.Max(0, Rounding.ToInt((1 + target.ShieldTakenFactor) * value));
    }

    public override void OnAdd(CreatureBattleState target, BattleActionChanges changes) => SetShield(target, ValueFor(target), changes);

    public override void OnRemove(CreatureBattleState target, BattleActionChanges changes) => SetShield(target, 0, changes);

    static void SetShield(CreatureBattleState target, int value, BattleActionChanges changes)
    {
        changes.ShieldChanges.Add(new ShieldChange
        {
            Creature = target,
            SourceId = target.Id,
            ChangeValue = value - target.Shield,
            ChangeType = HealthChangeType.TIMED_EFFECT,
        });
        target.SetShield(value);
        target.MaxShield = value;
    }

    /// <summary>A broken shield ends.</summary>
    public override void AttackedAction(CreatureBattleState target)
    {
        if (target.Shield < 1)
            TurnsLeft = 0;
    }

    /// <summary>The stronger shield stays, and the longer one of two equals.</summary>
    public override bool CanBeReplaced(CreatureBattleState target, TimedEffect other)
    {
        var difference = other is ShieldTimedEffect shield ? shield.ValueFor(target) - target.Shield : 0;
        return difference > 0 || (difference == 0 && base.CanBeReplaced(target, other));
    }
}
