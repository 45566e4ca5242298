namespace Thornvale.Combat.Engine;

/// <summary>Counts everybody's turns and grows stronger with them.</summary>
public interface IRageTrigger
{
    /// <summary>Sets how many turns are left until the rage begins, and tells what the screen would be told.</summary>
    RagePassiveEffectAction DebugChange(int turn);
}

/// <summary>A rage whose strength the ability's condition and formula decide.</summary>
class RageEffectTrigger(CreatureBattleState invoker, TriggerRule rule, ICreatureMod[] mods, PassiveAbilityConfig config)
    : ModsModifier(rule, mods), IEventTrigger, IPassiveEffectModel, IRageTrigger
{
    readonly NamedCount _turns = new(rule.Data, config.Threshold);

    public int Priority => config.Priority;
    public string Category => config.Category;

    protected CreatureBattleState Invoker => invoker;
    protected float ChangeFactor => config.ChangeFactor;

    /// <summary>The rage works from 0 on.</summary>
    protected int RageTimer => _turns.Counter - _turns.Threshold;

    protected virtual float Modificator => Rule.GetStrength(invoker) * ChangeFactor;

    /// <summary>The strength that a developer's change of the timer tells.</summary>
    protected virtual float DebugModificator => Modificator;

    public bool Answers(BattleEventKind kind) => kind == BattleEventKind.END_TURN;

    public void CountTurn() => _turns.Counter++;

    public virtual void OnEvent(BattleEvent battleEvent)
    {
        CountTurn();
        battleEvent.Actions.Add(CreateAction(Modificator));
    }

    public RagePassiveEffectAction DebugChange(int turn)
    {
        _turns.Counter = _turns.Threshold - turn;
        return CreateAction(DebugModificator);
    }

    RagePassiveEffectAction CreateAction(float modificator) =>
        new() { Invoker = invoker, Category = Category, RageTimer = RageTimer, Modificator = modificator };

    public override void ModifyStats(CreatureBattleState target) => AddMods(target);

    public bool TryResolveValue(string name, out int value) => Rule.Data.TryResolveValue(name, out value);
}

/// <summary>The rage of a guild's titan: it shakes off all debuffs and grows with every turn.</summary>
sealed class TitanRageEffectTrigger(CreatureBattleState invoker, TriggerRule rule, ICreatureMod[] mods, PassiveAbilityConfig config)
    : RageEffectTrigger(invoker, rule, mods, config)
{
    protected override float Modificator => RageTimer < 0 ? 0 : ChangeFactor * (RageTimer + 1);
    protected override float DebugModificator => 0;

    public override void OnEvent(BattleEvent battleEvent)
    {
        base.OnEvent(battleEvent);
        if (RageTimer != 0)
            return;
        var action = new CreatureStatsChangeAction();
        TimedEffectSystem.RemoveEffects(Invoker, false, true, action.Changes, TimedEffectChangeType.EXPIRED);
        battleEvent.Actions.Add(action);
    }

    public override void ModifyStats(CreatureBattleState target)
    {
        if (RageTimer < 0)
            return;
        target.Immune = true;
        AddMods(target, RageTimer + 1);
    }
}
