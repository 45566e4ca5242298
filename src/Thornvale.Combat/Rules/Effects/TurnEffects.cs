namespace Thornvale.Combat.Rules;

/// <summary>Heals or hurts each turn.</summary>
sealed class HealthChangingTimedEffect(NumberChangingTimedEffectConfig config, int turnsLeft, SkillInvoker source)
    : TimedEffect(config, turnsLeft, source)
{
    public override void ExecuteEffectAction(CreatureBattleState target, BattleActionChanges changes)
    {
        var amount = Rounding.ToInt(config.ChangeFactor * target.MaxHealth + config.ChangeValue);
        if (amount > 0)
            Heal(target, amount, changes);
        else if (amount < 0)
            Hurt(target, DamageSystem.CalculateTimedEffectDamage(target, config.ChangeValue, config.ChangeFactor), changes);
    }
}

/// <summary>Gives or takes mana each turn.</summary>
sealed class ManaChangingTimedEffect(NumberChangingTimedEffectConfig config, int turnsLeft, SkillInvoker source)
    : TimedEffect(config, turnsLeft, source)
{
    public override void ExecuteEffectAction(CreatureBattleState target, BattleActionChanges changes)
    {
        var mana = config.ChangeValue + Rounding.ToInt(config.ChangeFactor * ManaSkillInvoker.MAX_MANA);
        ManaSystem.ApplyManaFromTimedEffect(target, target, mana, SourceId, changes);
    }
}

/// <summary>Explodes on its last turn, with a force taken from a statistic. Without a creature that laid it, it only fizzles out.</summary>
sealed class BombTimedEffect(BombTimedEffectConfig config, int turnsLeft, SkillInvoker source, IBattleLog log)
    : TimedEffect(config, turnsLeft, source)
{
    public override void ExecuteEffectAction(CreatureBattleState target, BattleActionChanges changes)
    {
        if (TurnsLeft > 1)
            return;
        TurnsLeft = 0;
        if (Attacker == null)
            return;
        var value = SkillHelper.EvaluateValue(config.ChangeValue, config.ChangeFactor, config.Stat, Attacker, target, true, log);
        if (value < 0)
            Hurt(target, -value, changes);
    }
}

/// <summary>Ends one buff each turn.</summary>
sealed class CurseTimedEffect(TimedEffectConfig config, int turnsLeft, SkillInvoker source, IBattleRandom random)
    : TimedEffect(config, turnsLeft, source)
{
    public override void ExecuteEffectAction(CreatureBattleState target, BattleActionChanges changes)
    {
        var buffs = target.TimedEffects.FindAll(effect => effect is { Beneficial: true, Active: true });
        if (buffs.Count > 0)
            buffs[random.Next(buffs.Count)].TurnsLeft = 0;
    }
}
