namespace Thornvale.Combat.Rules;

/// <summary>Gives health back, and life.</summary>
public static class HealSystem
{
    /// <summary>Heals the target as far as its modifiers and its maximum allow. The dead cannot be healed, only resurrected.</summary>
    public static void ApplyHeal(CreatureBattleState target, int rawHealing, HealthChangeCause cause, BattleActionChanges changes)
    {
        if (!target.Alive || (target.Unrecoverable && !ForceHeal(cause.ChangeType)))
            return;
        var value = AdjustHealValue(target, rawHealing, cause.ChangeType);
        var delta = Math.Min(value, target.MaxHealth - target.Health);
        if (delta < 1)
            return;
        target.SetHealth(target.Health + delta);
        target.LogHealthChange(delta, cause.SourceId, cause.ChangeType);
        changes.AddHealthChange(target, value, delta, cause);
    }

    public static int AdjustHealValue(CreatureBattleState target, int rawHealing, HealthChangeType changeType)
    {
        var modifier = changeType == HealthChangeType.RESURRECT ? target.ResurrectHealReceivedModifier : target.HealReceivedModifier;
        return Math.Max(0, Rounding.ToInt((1 + modifier) * rawHealing));
    }

    /// <summary>These reach even the unrecoverable.</summary>
    public static bool ForceHeal(HealthChangeType healthChangeType) => healthChangeType is HealthChangeType.LIFE_BALANCE or HealthChangeType.RESURRECT;

    /// <summary>Heals a creature by a share of the damage that it did to its opponents in this action, and returns that amount.</summary>
    public static int LifeSteal(
        CreatureBattleState target,
        BattleActionChanges changes,
        float changeFactor,
        HealthChangeType changeType,
        string changeId,
        Func<CreatureBattleState, bool>? condition = null,
        Func<CreatureBattleState, float>? mod = null)
    {
        var total = 0;
        foreach (var change in changes.HealthChanges)
        {
            var isHit = change.SourceId == target.Id && change.Creature.Team != target.Team &&
                change.ChangeValue < 0 && change.ChangeType != HealthChangeType.LIFE_BALANCE;
            if (isHit && condition?.Invoke(change.Creature) != false)
                total += Rounding.ToInt(-change.ChangeValue * changeFactor * (mod?.Invoke(change.Creature) ?? 1));
        }
        if (total > 0)
            ApplyHeal(target, total, new HealthChangeCause(target.Id, changeType) { ChangeId = changeId }, changes);
        return total;
    }

    public static void Resurrect(CreatureBattleState target, int healing, int sourceId, BattleActionChanges changes)
    {
        BringBack(target, changes);
        ApplyHeal(target, healing, new HealthChangeCause(sourceId, HealthChangeType.RESURRECT), changes);
    }

    /// <summary>Brings a hero back after a defeat.</summary>
    public static void Revive(CreatureBattleState target, int healing, BattleActionChanges changes)
    {
        BringBack(target, changes);
        // Its effects went with its death; what they did to its statistics must not refuse the healing.
        target.ApplyEffects();
        TimedEffectSystem.ReportGrowth(target, changes);
        ApplyHeal(target, healing, new HealthChangeCause(target.Id, HealthChangeType.REVIVE), changes);
    }

    static void BringBack(CreatureBattleState target, BattleActionChanges changes)
    {
        target.Alive = true;
        target.SetHealth(0);
        changes.StatusChanges.Add(new StatusChange { Creature = target, Resurrected = true });
    }
}
