namespace Thornvale.Combat.Rules;

/// <summary>Reacts when its holder is hit by a board attack or a skill.</summary>
abstract class HitReactionEffect(TimedEffectConfig config, int turnsLeft, SkillInvoker source)
    : TimedEffect(config, turnsLeft, source), ITargetBoardHitEffect, ITargetSkillHitEffect
{
    public void TargetBoardHitEffect(CreatureBattleState target, CreatureBattleState? attacker, BattleActionChanges changes) =>
        OnHit(target, attacker, changes, 0);

    public void TargetSkillHitEffect(CreatureBattleState target, CreatureBattleState? attacker, BattleActionChanges changes) =>
        OnHit(target, attacker, changes, 0);

    protected abstract void OnHit(CreatureBattleState holder, CreatureBattleState? attacker, BattleActionChanges changes, int order);
}

/// <summary>Reacts to one hit only, so it also looks at the single hits of a skill.</summary>
abstract class FirstHitReactionEffect(TimedEffectConfig config, int turnsLeft, SkillInvoker source)
    : HitReactionEffect(config, turnsLeft, source), IAfterEverySkillAttackTrigger
{
    public void AfterEverySkillAttackTrigger(CreatureBattleState target, CreatureBattleState? attacker, BattleActionChanges changes, int order) =>
        OnHit(target, attacker, changes, order);
}

/// <summary>Returns a share of the damage that an opponent did to the holder in this action.</summary>
sealed class ReflectTimedEffect(NumberChangingTimedEffectConfig config, int turnsLeft, SkillInvoker source)
    : HitReactionEffect(config, turnsLeft, source)
{
    public override void ModifyStats(CreatureBattleState target) => target.ReflectDamage = Math.Max(target.ReflectDamage, config.ChangeFactor);

    protected override void OnHit(CreatureBattleState holder, CreatureBattleState? attacker, BattleActionChanges changes, int order)
    {
        if (attacker == null || attacker.Team == holder.Team)
            return;
        var damage = 0;
        foreach (var change in changes.HealthChanges)
        {
            if (change.Creature == holder && change.SourceId == attacker.Id && DamageSystem.IsDirectDamage(change.ChangeType))
                damage -= change.ChangeValue;
        }
        var reflected = Rounding.ToInt(config.ChangeFactor * damage);
        if (reflected > 0)
            DamageSystem.ReflectDamage(holder, attacker, reflected, changes, order);
    }
}

/// <summary>Heals the opponent that hits the holder.</summary>
sealed class LifeLeechTimedEffect(NumberChangingTimedEffectConfig config, int turnsLeft, SkillInvoker source)
    : HitReactionEffect(config, turnsLeft, source)
{
    protected override void OnHit(CreatureBattleState holder, CreatureBattleState? attacker, BattleActionChanges changes, int order)
    {
        if (attacker != null && attacker.Team != holder.Team)
            Heal(attacker, Rounding.ToInt(config.ChangeFactor * attacker.MaxHealth + config.ChangeValue), changes, order);
    }
}

/// <summary>Gives mana to the opponent that hits the holder.</summary>
sealed class ManaLeechTimedEffect(NumberChangingTimedEffectConfig config, int turnsLeft, SkillInvoker source)
    : HitReactionEffect(config, turnsLeft, source)
{
    protected override void OnHit(CreatureBattleState holder, CreatureBattleState? attacker, BattleActionChanges changes, int order)
    {
        if (attacker != null && attacker.Team != holder.Team)
            ManaSystem.ApplyManaFromTimedEffect(attacker, holder, config.ChangeValue, SourceId, changes, order);
    }
}

/// <summary>Hurts the holder once, when an opponent hits it. Its numbers are positive.</summary>
sealed class AssassinMarkTimedEffect(NumberChangingTimedEffectConfig config, int turnsLeft, SkillInvoker source)
    : FirstHitReactionEffect(config, turnsLeft, source)
{
    protected override void OnHit(CreatureBattleState holder, CreatureBattleState? attacker, BattleActionChanges changes, int order)
    {
        if (!Active || attacker == null || attacker.Team == holder.Team)
            return;
        TurnsLeft = 0;
        Hurt(holder, DamageSystem.CalculateTimedEffectDamage(holder, -config.ChangeValue, -config.ChangeFactor), changes, order);
    }
}

/// <summary>Heals the holder once, when anybody hits it.</summary>
sealed class PinataTimedEffect(NumberChangingTimedEffectConfig config, int turnsLeft, SkillInvoker source)
    : FirstHitReactionEffect(config, turnsLeft, source)
{
    protected override void OnHit(CreatureBattleState holder, CreatureBattleState? attacker, BattleActionChanges changes, int order)
    {
        if (!Active)
            return;
        TurnsLeft = 0;
        Heal(holder, Rounding.ToInt(config.ChangeFactor * holder.MaxHealth + config.ChangeValue), changes, order);
    }
}

/// <summary>Heals the holder by a share of the damage that it does.</summary>
sealed class VampirismTimedEffect(NumberChangingTimedEffectConfig config, int turnsLeft, SkillInvoker source)
    : TimedEffect(config, turnsLeft, source), IAttackerBoardHitEffect, IAttackerSkillHitEffect
{
    public void AttackerBoardHitEffect(CreatureBattleState attacker, BattleActionChanges changes) => StealLife(attacker, changes);

    public void AttackerSkillHitEffect(CreatureBattleState attacker, BattleActionChanges changes) => StealLife(attacker, changes);

    void StealLife(CreatureBattleState holder, BattleActionChanges changes) =>
        HealSystem.LifeSteal(holder, changes, config.ChangeFactor, HealthChangeType.TIMED_EFFECT, Config.TimedEffectId);
}
