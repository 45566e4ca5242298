namespace Thornvale.Combat.Rules;

/// <summary>Takes damage from shields and health. It never kills: a creature at 0 health dies when the dead are reaped.</summary>
public static class DamageSystem
{
    /// <summary>Damages the target, or everybody who shares its damage.</summary>
    public static void DealDamage(CreatureBattleState baseTarget, int rawDamage, HealthChangeCause cause, BattleActionChanges changes)
    {
        if (rawDamage < 1)
            return;
        var targets = IsDirectDamage(cause.ChangeType) && baseTarget.ShareDamage
            ? baseTarget.Side.AllCreatures().Where(creature => creature is { Alive: true, ShareDamage: true }).ToArray()
            : [];
        if (targets.Length < 2)
            targets = [baseTarget];
        foreach (var target in targets)
        {
            ApplyDamage(target, rawDamage / targets.Length, cause, changes, target != baseTarget);
            target.Attacked();
        }
    }

    public static void ApplyDamage(
        CreatureBattleState target, int targetDamage, HealthChangeCause cause, BattleActionChanges changes, bool sharedDamage = false)
    {
        var lost = targetDamage - AbsorbByShield(target, targetDamage, cause, changes);
        if (target.Indestructible)
            lost = 0;
        var before = target.Health;
        target.SetHealth(Math.Max(before - lost, target.Unkillable ? 1 : 0));
        var change = target.Health - before;
        // A titan in overkill keeps its health at 0 while all that it takes still counts.
        target.LogHealthChange(target.Overkillable || target.Overkill ? -lost : change, cause.SourceId, cause.ChangeType);
        changes.AddHealthChange(target, -targetDamage, change, cause, sharedDamage, target.Indestructible);
    }

    static int AbsorbByShield(CreatureBattleState target, int damage, HealthChangeCause cause, BattleActionChanges changes)
    {
        if (target.MaxShield < 1)
            return 0;
        var absorbed = Math.Min(damage, target.Shield);
        target.SetShield(target.Shield - absorbed);
        changes.ShieldChanges.Add(new ShieldChange
        {
            Creature = target,
            SourceId = cause.SourceId,
            ChangeValue = -absorbed,
            ChangeType = cause.ChangeType,
            Order = cause.Order,
        });
        return absorbed;
    }

    /// <summary>Sends damage back to the attacker. It is not shared, wakes nobody and is not reflected again.</summary>
    public static void ReflectDamage(CreatureBattleState target, CreatureBattleState attacker, int damage, BattleActionChanges changes, int order) =>
        ApplyDamage(attacker, damage, new HealthChangeCause(target.Id, HealthChangeType.REFLECT) { Order = order }, changes);

    /// <summary>The damage of an effect whose change is negative, lessened by the target's resistance.</summary>
    public static int CalculateTimedEffectDamage(CreatureBattleState target, int changeValue, float changeFactor)
    {
        var change = (1 + target.MaxHealthStatusDamageModifier) * changeFactor * target.MaxHealth + changeValue;
        return -Rounding.ToInt(change * (1 - target.StatusDamageResistance));
    }

    /// <summary>What the target's defence leaves of an attack.</summary>
    public static float GetArmorDamageReduction(float armorPiercing, int targetDefense, BattlefieldConfig battlefieldConfig)
    {
        var pierced = Math.Clamp(armorPiercing, 0, battlefieldConfig.IgnoreDefCap);
        var defense = Rounding.ToInt((1 - pierced) * targetDefense);
        return 1000 / (1.9f * defense + 1145);
    }

    public static bool IsDirectDamage(HealthChangeType changeType) => changeType is HealthChangeType.BLOCK_ATTACK or HealthChangeType.SKILL_ATTACK;
}
