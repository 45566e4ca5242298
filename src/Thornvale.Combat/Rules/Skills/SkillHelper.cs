/*
 * Holds the stateless arithmetic and trigger calls of skills. EvaluateValue turns a statistic into
 * an amount, and the two CalculateDamage overloads turn a base damage into final damage, both by
 * way of RawDamage for colour and critical factor. The EvaluateSkill methods supply the modifiers
 * that go into such results. After the hits, the trigger methods let passive effects react and
 * write what they do into the BattleActionChanges they are given.
 */
namespace Thornvale.Combat.Rules;

/// <summary>The computations that several skills share: chances, amounts, modifiers, damage and the triggers after a hit.</summary>
public static class SkillHelper
{
    /// <summary>Whether the one roll for all targets succeeds.</summary>
    public static bool CheckGroupSuccess(ISkill skill, float globalRoll) =>
        !skill.Config.GroupSuccessChance || skill.Config.SuccessChance <= 0 || globalRoll <= skill.Config.SuccessChance;

    /// <summary>Whether the roll for one target succeeds.</summary>
    public static bool CheckSoloSuccess(ISkill skill, float localRoll) =>
        skill.Config.GroupSuccessChance || skill.Config.SuccessChance <= 0 || localRoll <= skill.Config.SuccessChance;

    /// <summary>An amount that a skill takes from a statistic of the invoker or the target.</summary>
    public static int EvaluateValue(
        int addend, float baseMultiplier, BaseSourceType source, SkillInvoker invoker, CreatureBattleState target, bool damage, IBattleLog log)
    {
        // Only damage based on the target's health is scaled by this modifier; healing from the
        // same source keeps its multiplier. With a multiplier of 0.1 and a modifier of -0.5, a
        // target of 2000 maximum health yields 100 instead of 200.
        if (damage && source is BaseSourceType.TARGET_HEALTH or BaseSourceType.TARGET_MISSING_HEALTH or BaseSourceType.TARGET_MAX_HEALTH)
            baseMultiplier *= target.MaxHealthSkillDamageModifier + 1;
        // The addend joins after the rounding, so neither the multiplier nor the health modifier
        // scales it.
        return Rounding.ToInt(baseMultiplier * BaseValue(source, invoker, target, log)) + addend;
    }

    /// <summary>
    /// Reads the statistic as a whole number. An invoker that is not a creature has only its
    /// attack; its other statistics fall back to 100 for defence and health, and to 0 for speed,
    /// accuracy, resistance and mana gain.
    /// </summary>
    static int BaseValue(BaseSourceType source, SkillInvoker invoker, CreatureBattleState target, IBattleLog log)
    {
        var creature = invoker as CreatureBattleState;
        switch (source)
        {
            case BaseSourceType.INVOKER_ATTACK:
                return invoker.TotalAttack;
            case BaseSourceType.INVOKER_DEFENSE:
                return creature?.Defense ?? 100;
            case BaseSourceType.INVOKER_HEALTH:
                return creature?.Health ?? 100;
            case BaseSourceType.INVOKER_MISSING_HEALTH:
                // The subtraction binds tighter than ??, so without a creature the whole
                // difference is null and the result is 100.
                return creature?.MaxHealth - creature?.Health ?? 100;
            case BaseSourceType.INVOKER_MAX_HEALTH:
                return creature?.MaxHealth ?? 100;
            case BaseSourceType.INVOKER_SPEED:
                return Rounding.ToInt(creature?.SpeedGainFactor ?? 0);
            case BaseSourceType.INVOKER_ACCURACY:
                return creature?.Accuracy ?? 0;
            case BaseSourceType.INVOKER_RESISTANCE:
                return creature?.Resistance ?? 0;
            case BaseSourceType.INVOKER_MANA_GAIN:
                return Rounding.ToInt(creature?.ManaGainFactor ?? 0);
            case BaseSourceType.TARGET_ATTACK:
                return target.TotalAttack;
            case BaseSourceType.TARGET_DEFENSE:
                return target.Defense;
            case BaseSourceType.TARGET_HEALTH:
                return target.Health;
            case BaseSourceType.TARGET_MISSING_HEALTH:
                return target.MaxHealth - target.Health;
            case BaseSourceType.TARGET_MAX_HEALTH:
                return target.MaxHealth;
            case BaseSourceType.TARGET_SPEED:
                return Rounding.ToInt(target.SpeedGainFactor);
            case BaseSourceType.TARGET_ACCURACY:
                return target.Accuracy;
            case BaseSourceType.TARGET_RESISTANCE:
                return target.Resistance;
            case BaseSourceType.TARGET_MANA_GAIN:
                return Rounding.ToInt(target.ManaGainFactor);
            default:
                // An unknown source is logged and counts as 0, which leaves only the addend in
                // EvaluateValue.
                log.Error($"Invalid source: {source}", $"invoker: {invoker.GetConfigId()}");
                return 0;
        }
    }

    /// <summary>How the passive effects of both sides change healing and mana.</summary>
    public static SkillMod EvaluateSkillMod(CreatureBattleState? attacker, CreatureBattleState target) =>
        attacker == null ? new SkillMod() : EffectTrigger.EvaluateMods<SkillMod>(attacker, target);

    /// <summary>How the passive effects of both sides change an attack.</summary>
    public static SkillAttackMod EvaluateSkillAttackBonus(CreatureBattleState? attacker, CreatureBattleState target) =>
        attacker == null ? new SkillAttackMod() : EffectTrigger.EvaluateMods<SkillAttackMod>(attacker, target);

    /// <summary>A creature's damage. The critical factor is 1 for an ordinary hit.</summary>
    public static (int Damage, HealthChangePower Power) CalculateDamage(
        CreatureBattleState attacker,
        CreatureBattleState target,
        int baseDamage,
        float criticalFactor,
        float skillArmorPiercing,
        float damageWeight,
        SkillAttackMod attackMod,
        BattlefieldConfig config)
    {
        // The raw damage is already rounded here, and the final product is rounded once more. A
        // raw damage of 300, a defence of 450 without piercing, a weight of 1 and a multiplier of
        // 1.1 give 1.1 * (300 * 0.5) = 165.
        var (raw, power) = RawDamage(attacker.CreatureColor, target, baseDamage, criticalFactor, config);
        // The three sources of piercing add up; GetArmorDamageReduction then clamps the sum
        // between 0 and the configured cap.
        var armorPiercing = attacker.AbilityArmorPiercing + skillArmorPiercing + attackMod.ArmorPiercing;
        var armor = DamageSystem.GetArmorDamageReduction(armorPiercing, target.Defense, config);
        // The modifiers of both sides are added, not multiplied: +0.2 dealt and -0.1 taken make
        // 1.1. The floor of 0 keeps strong reductions from turning damage negative.
        var multiplier = Math.Max(0, attacker.AbilityDamageDealModifier + (target.AbilityDamageTakenModifier + 1 + attackMod.DamageMultiplier));
        return (Rounding.ToInt(multiplier * (raw * armor * damageWeight)), power);
    }

    /// <summary>A dragon's damage, which no defence lessens.</summary>
    public static (int Damage, HealthChangePower Power) CalculateDamage(
        TileColor dragonColor, CreatureBattleState target, int baseDamage, float criticalFactor, float damageWeight, BattlefieldConfig config)
    {
        var (raw, power) = RawDamage(dragonColor, target, baseDamage, criticalFactor, config);
        // A dragon brings no modifiers of its own, so only what the target takes counts.
        var multiplier = Math.Max(0, target.AbilityDamageTakenModifier + 1);
        return (Rounding.ToInt(multiplier * (raw * damageWeight)), power);
    }

    /// <summary>
    /// Applies colour first, then the critical factor, and rounds once. With a strong factor of
    /// 0.5, a base of 100 becomes 150, and a critical factor of 1.5 makes it 225.
    /// </summary>
    static (int Damage, HealthChangePower Power) RawDamage(
        TileColor color, CreatureBattleState target, int baseDamage, float criticalFactor, BattlefieldConfig config)
    {
        // Only the sign of the affinity matters here, not its size. The configured factors are
        // added to 1, so a weak factor must be negative to lessen the damage.
        var (factor, power) = color.AffinityTo(target.CreatureColor) switch
        {
            > 0 => (1 + config.SkillColorStrongFactor, HealthChangePower.STRONG),
            < 0 => (1 + config.SkillColorWeakFactor, HealthChangePower.WEAK),
            _ => (1, HealthChangePower.NORMAL),
        };
        return (Rounding.ToInt(criticalFactor * (factor * baseDamage)), power);
    }

    /// <summary>Whether the skill, or a part of it, is of the type.</summary>
    public static bool HasType(ISkill skill, SkillType type) =>
        skill is CompositeSkill composite ? composite.SubSkills.Any(part => HasType(part, type)) : skill.Config.Type == type;

    /// <summary>Lets the effects react that wait for a skill to hit: first the attacker's, then those of everybody whom an attack hit.</summary>
    public static void SkillHitEffects(CreatureBattleState? invoker, IEnumerable<SkillTarget> targets, BattleActionChanges changes)
    {
        // Without a creature as invoker the attacker's effects are skipped, but the targets'
        // effects still run and receive null as the invoker.
        if (invoker != null)
        {
            foreach (var trigger in EffectTrigger.GetTriggers<IAttackerSkillHitEffect>(invoker))
                trigger.AttackerSkillHitEffect(invoker, changes);
        }
        foreach (var target in targets)
        {
            var creature = target.CreatureBattleState;
            // Targets that were only healed or otherwise affected do not react, nor do those whose
            // hit the changes report as indestructible.
            if (!target.AttackSkill || changes.HitIndestructible(creature))
                continue;
            foreach (var trigger in EffectTrigger.GetTriggers<ITargetSkillHitEffect>(creature))
                trigger.TargetSkillHitEffect(creature, invoker, changes);
        }
    }

    /// <summary>Lets the effects react that wait for each single hit of a skill.</summary>
    public static void TriggerAfterEverySkillAttack(CreatureBattleState attacker, CreatureBattleState target, BattleActionChanges changes, int order)
    {
        foreach (var trigger in EffectTrigger.GetTriggers<IAfterEverySkillAttackTrigger>(target))
        {
            // Asked again before each trigger, since every trigger writes to the same changes.
            if (!changes.HitIndestructible(target))
                trigger.AfterEverySkillAttackTrigger(target, attacker, changes, order);
        }
        // Runs once after the loop, even if the target has no such trigger or was indestructible.
        TimedEffectSystem.RefreshEffects(target, changes, order);
    }
}
