namespace Thornvale.Combat.Rules;

/// <summary>Decides whether a timed effect lands, lets effects act and count down, and ends them.</summary>
public static class TimedEffectSystem
{
    /// <summary>The most effects that one creature may carry.</summary>
    public const int TIMED_EFFECT_LIMIT = 10;

    /// <summary>Decides what becomes of a new effect; nothing changes until the answer is applied.</summary>
    public static AddTimedEffectEvent AddTimedEffect(
        SkillInvoker invoker,
        CreatureBattleState target,
        TimedEffect effect,
        bool trueChance,
        BattlefieldConfig gameConfig,
        SkillAttackMod attackMod,
        float randomAttackChance)
    {
        if (IsImmune(target, effect))
            return new NotApplied(target, effect, effect.Beneficial ? TimedEffectChangeType.BLOCKED : TimedEffectChangeType.RESISTED);
        if (!effect.Beneficial && HasSpellShield(target))
            return new SpellBlocked(target, effect);
        if (!effect.Beneficial && !trueChance && Resists(target, invoker, gameConfig, attackMod.AccuracyModificator, randomAttackChance))
            return new NotApplied(target, effect, TimedEffectChangeType.RESISTED);
        var existing = effect.Stackable ? null : FindSame(target, effect.Config);
        if (existing == null)
            return IsTimedEffectStackFull(target) ? new NotApplied(target, effect, TimedEffectChangeType.FULL) : new Applied(target, effect);
        return existing.CanBeReplaced(target, effect) ? new Replaced(target, effect, existing) : new Ignored(target, effect);
    }

    static bool IsImmune(CreatureBattleState target, TimedEffect effect) =>
        (effect.Beneficial ? target.BlockPositiveTimedEffects : target.Immune) ||
        target.StatusResistance.Contains(effect.Category) || target.StatusResistanceId.Contains(effect.Config.TimedEffectId);

    /// <summary>What boosters and dragons do cannot be resisted.</summary>
    static bool Resists(CreatureBattleState target, SkillInvoker invoker, BattlefieldConfig config, int accuracyMod, float randomChance) =>
        invoker is CreatureBattleState source &&
        CalculateTimedEffectResistanceWithColorAffinity(source, target, config, accuracyMod) >= Rounding.ToInt(randomChance * 100);

    /// <summary>Carries out what was decided and recomputes the target's statistics.</summary>
    public static void Apply(AddTimedEffectEvent effectEvent, BattleActionChanges changes, int order)
    {
        var wasReady = effectEvent.Target.SkillReady;
        effectEvent.Apply(changes, order);
        Recompute(effectEvent.Target, wasReady, changes, 0);
    }

    /// <summary>Lets the effects of a trigger act, in the order of their priority, counts their turn, and removes all that have ended.</summary>
    public static void ExecuteEffects(CreatureBattleState target, BattleActionChanges changes, TimedEffectTrigger trigger)
    {
        var wasReady = target.SkillReady;
        TimedEffect[] effects = target.TimedEffects.Count == 0 ? [] : [.. target.TimedEffects.OrderBy(effect => effect.Priority)];
        foreach (var effect in effects)
        {
            if (effect.Config.Trigger != trigger)
                continue;
            effect.ExecuteEffectAction(target, changes);
            effect.TurnsLeft--;
            if (effect.Active)
                Record(target, effect, TimedEffectChangeType.UPDATE, changes);
        }
        foreach (var effect in effects)
        {
            if (!effect.Active)
                Remove(target, effect, TimedEffectChangeType.EXPIRED, changes, 0);
        }
        Recompute(target, wasReady, changes, 0);
    }

    /// <summary>Removes the effects that ended themselves.</summary>
    public static void RefreshEffects(CreatureBattleState target, BattleActionChanges changes, int order = 0)
    {
        var wasReady = target.SkillReady;
        foreach (var effect in target.TimedEffects)
            effect.ValidateState();
        if (target.TimedEffects.Exists(effect => !effect.Active))
            RemoveEffects(target, target.TimedEffects.FindAll(effect => !effect.Active), changes, TimedEffectChangeType.EXPIRED, order);
        Recompute(target, wasReady, changes, order);
    }

    /// <summary>The caller recomputes the statistics afterwards.</summary>
    public static void RemoveEffects(
        CreatureBattleState target, IReadOnlyCollection<TimedEffect> removeList, BattleActionChanges changes, TimedEffectChangeType changeType, int order)
    {
        foreach (var effect in target.TimedEffects.FindAll(removeList.Contains))
            Remove(target, effect, changeType, changes, order);
    }

    static void Remove(CreatureBattleState target, TimedEffect effect, TimedEffectChangeType changeType, BattleActionChanges changes, int order)
    {
        effect.OnRemove(target, changes);
        changes.TimedEffectChanges.Add(new TimedEffectChange { Creature = target, TimedEffect = effect, ChangeType = changeType, Order = order });
        target.TimedEffects.Remove(effect);
    }

    public static void RemoveEffects(
        CreatureBattleState target, bool beneficial, bool disadvantageous, BattleActionChanges changes, TimedEffectChangeType changeType, int order = 0)
    {
        if (beneficial)
            RemoveEffects(target, target.TimedEffects.FindAll(effect => effect.Beneficial), changes, changeType, order);
        if (disadvantageous)
            RemoveEffects(target, target.TimedEffects.FindAll(effect => !effect.Beneficial), changes, changeType, order);
    }

    /// <summary>Lengthens or shortens effects.</summary>
    public static void ChangeTurnLeft(
        CreatureBattleState target, IEnumerable<TimedEffect> effects, int turnLeftChange, BattleActionChanges changes, TimedEffectChangeType changeType)
    {
        foreach (var effect in effects)
        {
            effect.TurnsLeft += turnLeftChange;
            Record(target, effect, changeType, changes);
        }
        RefreshEffects(target, changes);
    }

    /// <summary>Whether a buff can be taken from an opponent. Only creatures can fail.</summary>
    public static bool CanStripEffect(SkillInvoker? source, CreatureBattleState target, float randomChance, BattlefieldConfig config, int accuracyMod) =>
        source is not CreatureBattleState creature ||
        CalculateTimedEffectResistanceWithColorAffinity(creature, target, config, accuracyMod) / 100f < randomChance;

    /// <summary>The chance, in percent, that the target resists the source.</summary>
    public static int CalculateTimedEffectResistanceWithColorAffinity(
        CreatureBattleState source, CreatureBattleState target, BattlefieldConfig config, int accuracyMod)
    {
        var affinity = source.CreatureColor.AffinityTo(target.CreatureColor) * config.ColorAffinityResistanceModification;
        return Math.Max(config.MinimalResistanceRate, target.Resistance - affinity - accuracyMod - source.Accuracy);
    }

    public static bool HasSpellShield(CreatureBattleState target) => FindSpellShield(target) != null;

    /// <summary>Each turn of a spell shield stops one debuff.</summary>
    public static void ConsumeSpellShieldStack(CreatureBattleState target, BattleActionChanges changes)
    {
        if (FindSpellShield(target) is not { } shield)
            return;
        shield.TurnsLeft--;
        if (shield.Active)
            Record(target, shield, TimedEffectChangeType.UPDATE, changes);
    }

    static TimedEffect? FindSpellShield(CreatureBattleState target) =>
        target.TimedEffects.Find(effect => effect.Active && effect.Category == TimedEffectCategory.SPELL_SHIELD);

    /// <summary>The effect that a new one of this configuration would replace.</summary>
    public static TimedEffect? FindSame(CreatureBattleState target, TimedEffectConfig config) => config.ExclusiveCategory
        ? target.TimedEffects.Find(effect => effect.Category == config.Category)
        : target.TimedEffects.Find(effect => effect.Config.TimedEffectId == config.TimedEffectId);

    public static bool IsTimedEffectStackFull(CreatureBattleState target) => target.TimedEffects.Count >= TIMED_EFFECT_LIMIT;

    /// <summary>Whether an effect is a buff, as its configuration alone tells.</summary>
    public static bool IsBeneficial(TimedEffectConfig config)
    {
        switch (config.Category)
        {
            case TimedEffectCategory.ATTACK_DAMAGE_MODIFIER or TimedEffectCategory.ABILITY_DAMAGE_MODIFIER:
                return config is ModNumberStatTimedEffectConfig damageTaken && (damageTaken.ChangeFactor < 0 || damageTaken.ChangeValue < 0);
            case TimedEffectCategory.MATCH_COUNT:
                return config is ModNumberStatTimedEffectConfig { ChangeValue: > 0 };
            case TimedEffectCategory.DEFENSE_FROM_TILE_COLOR or TimedEffectCategory.ATTACK_TILE_COLOR or TimedEffectCategory.CREATURE_COLOR:
                return config is ModColorTimedEffectConfig { Color: TileColor.STRONGER };
            case TimedEffectCategory.UNKILLABLE or TimedEffectCategory.IMMUNITY or TimedEffectCategory.REFLECT or TimedEffectCategory.TAUNT
                or TimedEffectCategory.SHARE_DAMAGE or TimedEffectCategory.SHIELD or TimedEffectCategory.VAMPIRISM or TimedEffectCategory.SPELL_SHIELD
                or TimedEffectCategory.INDESTRUCTIBLE or TimedEffectCategory.PINATA:
                return true;
            case TimedEffectCategory.ASSASSIN_MARK or TimedEffectCategory.LIFE_LEECH or TimedEffectCategory.MANA_LEECH:
                return false;
            default:
                return config switch
                {
                    ModNumberStatTimedEffectConfig number => number.ChangeFactor > 0 || number.ChangeValue > 0,
                    NumberChangingTimedEffectConfig number => number.ChangeFactor > 0 || number.ChangeValue > 0,
                    _ => false,
                };
        }
    }

    static void Record(CreatureBattleState target, TimedEffect effect, TimedEffectChangeType changeType, BattleActionChanges changes) =>
        changes.TimedEffectChanges.Add(new TimedEffectChange
        {
            Creature = target,
            TimedEffect = effect,
            TurnsLeft = effect.TurnsLeft,
            ChangeType = changeType,
        });

    static void Recompute(CreatureBattleState target, bool wasReady, BattleActionChanges changes, int order)
    {
        target.ApplyEffects();
        ReportGrowth(target, changes, order);
        if (target.SkillReady != wasReady)
            changes.StatusChanges.Add(new StatusChange { Creature = target, SkillReady = target.SkillReady, Order = order });
    }

    /// <summary>A modifier that raises the maximum health also gives the additional health once.</summary>
    public static void ReportGrowth(CreatureBattleState target, BattleActionChanges changes, int order = 0)
    {
        if (target.UnreportedGrowth == 0)
            return;
        changes.AddHealthChange(
            target, target.UnreportedGrowth, target.UnreportedGrowth, new HealthChangeCause(target.Id, HealthChangeType.UNDEFINED) { Order = order });
        target.UnreportedGrowth = 0;
    }
}
