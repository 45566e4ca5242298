using Thornvale.Combat.Engine;
using Thornvale.Core.Model.Battle;

namespace Thornvale.Combat.Rules;

/// <summary>Takes damage from shields and health. It never kills: a creature at 0 health dies when the dead are reaped.</summary>
public static class DamageSystem
{
    /// <summary>Damages the target, or everybody who shares its damage.</summary>
    public static void DealDamage(
        CreatureBattleState baseTarget,
        CreatureTeam targetTeam,
        int rawDamage,
        int sourceId,
        HealthChangeType damageType,
        HealthChangePower power,
        bool critical,
        int order,
        string changeId,
        BattleActionChanges changes)
    {
        if (rawDamage < 1)
            return;
        var targets = IsDirectDamage(damageType) && baseTarget.ShareDamage
            ? targetTeam.AllCreatures().Where(creature => creature is { Alive: true, ShareDamage: true }).ToArray()
            : [];
        if (targets.Length < 2)
            targets = [baseTarget];
        foreach (var target in targets)
        {
            ApplyDamage(target, rawDamage / targets.Length, sourceId, damageType, power, critical, order, changeId, changes, target != baseTarget);
            target.Attacked();
        }
    }

    public static void ApplyDamage(
        CreatureBattleState target,
        int targetDamage,
        int sourceId,
        HealthChangeType damageType,
        HealthChangePower power,
        bool critical,
        int order,
        string changeId,
        BattleActionChanges changes,
        bool sharedDamage)
    {
        var lost = targetDamage - AbsorbByShield(target, targetDamage, sourceId, damageType, order, changes);
        if (target.Indestructible)
            lost = 0;
        var before = target.Health;
        target.SetHealth(Math.Max(before - lost, target.Unkillable ? 1 : 0));
        var change = target.Health - before;
        // A titan in overkill keeps its health at 0 while all that it takes still counts.
        target.LogHealthChange(target.Overkillable || target.Overkill ? -lost : change, sourceId, damageType);
        changes.HealthChanges.Add(new HealthChange
        {
            Creature = target,
            ChangeId = changeId,
            SourceId = sourceId,
            RawChangeValue = -targetDamage,
            ChangeValue = change,
            ChangeType = damageType,
            Critical = critical,
            Order = order,
            Power = power,
            SharedDamage = sharedDamage,
            IsTargetIndestructible = target.Indestructible,
        });
    }

    static int AbsorbByShield(CreatureBattleState target, int damage, int sourceId, HealthChangeType damageType, int order, BattleActionChanges changes)
    {
        if (target.MaxShield < 1)
            return 0;
        var absorbed = Math.Min(damage, target.Shield);
        target.SetShield(target.Shield - absorbed);
        changes.ShieldChanges.Add(new ShieldChange
        {
            Creature = target,
            SourceId = sourceId,
            ChangeValue = -absorbed,
            ChangeType = damageType,
            Order = order,
        });
        return absorbed;
    }

    /// <summary>Sends damage back to the attacker. It is not shared, wakes nobody and is not reflected again.</summary>
    public static void ReflectDamage(CreatureBattleState target, CreatureBattleState attacker, int damage, BattleActionChanges changes, int order) =>
        ApplyDamage(attacker, damage, target.Id, HealthChangeType.REFLECT, HealthChangePower.NORMAL, false, order, "", changes, false);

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
