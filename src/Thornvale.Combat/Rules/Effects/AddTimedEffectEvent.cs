namespace Thornvale.Combat.Rules;

/// <summary>What becomes of a timed effect that somebody tries to put on a creature.</summary>
public abstract record AddTimedEffectEvent(CreatureBattleState Target, TimedEffect Effect)
{
    internal abstract void Apply(BattleActionChanges changes, int order);

    private protected void Record(BattleActionChanges changes, int order, TimedEffectChangeType changeType, TimedEffect? replaced = null) =>
        changes.TimedEffectChanges.Add(new TimedEffectChange
        {
            Creature = Target,
            TimedEffect = Effect,
            TurnsLeft = Effect.TurnsLeft,
            ChangeType = changeType,
            Replaced = replaced,
            Order = order,
        });
}

/// <summary>The target gets the effect.</summary>
public sealed record Applied(CreatureBattleState Target, TimedEffect Effect) : AddTimedEffectEvent(Target, Effect)
{
    internal override void Apply(BattleActionChanges changes, int order)
    {
        Target.TimedEffects.Add(Effect);
        Effect.OnAdd(Target, changes);
        Record(changes, order, TimedEffectChangeType.NEW);
    }
}

/// <summary>The effect takes the place of an older one.</summary>
public sealed record Replaced(CreatureBattleState Target, TimedEffect Effect, TimedEffect Existing) : AddTimedEffectEvent(Target, Effect)
{
    internal override void Apply(BattleActionChanges changes, int order)
    {
        Target.TimedEffects.Remove(Existing);
        Target.TimedEffects.Add(Effect);
        Effect.OnAdd(Target, changes);
        Record(changes, order, TimedEffectChangeType.NEW_REPLACE, Existing);
    }
}

/// <summary>The target resists the effect, or has no room for it.</summary>
public sealed record NotApplied(CreatureBattleState Target, TimedEffect Effect, TimedEffectChangeType ChangeType)
    : AddTimedEffectEvent(Target, Effect)
{
    internal override void Apply(BattleActionChanges changes, int order) => Record(changes, order, ChangeType);
}

/// <summary>A spell shield stops the effect and wears off a little.</summary>
public sealed record SpellBlocked(CreatureBattleState Target, TimedEffect Effect) : AddTimedEffectEvent(Target, Effect)
{
    internal override void Apply(BattleActionChanges changes, int order)
    {
        TimedEffectSystem.ConsumeSpellShieldStack(Target, changes);
        Record(changes, order, TimedEffectChangeType.RESISTED);
    }
}

/// <summary>The target has the same effect already, and a better one.</summary>
public sealed record Ignored(CreatureBattleState Target, TimedEffect Effect) : AddTimedEffectEvent(Target, Effect)
{
    internal override void Apply(BattleActionChanges changes, int order) { }
}
