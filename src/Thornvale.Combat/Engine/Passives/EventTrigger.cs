namespace Thornvale.Combat.Engine;

/// <summary>A trigger that waits for battle events.</summary>
public interface IEventTrigger : IEffectTrigger
{
    /// <summary>Among the triggers of one event, lower ones fire first.</summary>
    int Priority { get; }

    bool Answers(BattleEventKind kind);

    void OnEvent(BattleEvent battleEvent);
}

/// <summary>The creature that a trigger's condition and formula look at, and that its executor gets.</summary>
enum EventSubject
{
    /// <summary>The creature that has the passive effect.</summary>
    HOLDER,

    /// <summary>The creature that the event is about, as <see cref="BattleEventKind" /> tells.</summary>
    CREATURE,

    /// <summary>The other one in the event.</summary>
    OTHER,

    /// <summary>Every target in turn; one event can fire the trigger several times.</summary>
    EACH_TARGET,

    /// <summary>The first target that meets the condition.</summary>
    FIRST_TARGET,

    /// <summary>The condition looks at nobody; the executor gets the target if there is just one.</summary>
    ONLY_TARGET,
}

/// <summary>The ordinary reaction to an event. Limits such as "once per turn" are part of the condition.</summary>
sealed class EventTrigger(
    BattleEventKind kind, EventSubject subject, CreatureBattleState holder, int priority, TriggerRule rule, EffectExecutor executor)
    : RuledTrigger(rule), IEventTrigger
{
    public int Priority => priority;

    public bool Answers(BattleEventKind eventKind) => eventKind == kind;

    public void OnEvent(BattleEvent battleEvent)
    {
        switch (subject)
        {
            case EventSubject.HOLDER:
                TryFire(battleEvent, holder);
                break;
            case EventSubject.CREATURE:
                TryFire(battleEvent, battleEvent.Creature);
                break;
            case EventSubject.OTHER:
                TryFire(battleEvent, battleEvent.Other);
                break;
            case EventSubject.EACH_TARGET:
                foreach (var target in battleEvent.Targets)
                    TryFire(battleEvent, target);
                break;
            case EventSubject.FIRST_TARGET:
                foreach (var target in battleEvent.Targets)
                {
                    if (TryFire(battleEvent, target))
                        break;
                }
                break;
            case EventSubject.ONLY_TARGET when Rule.Applies(null, battleEvent.Results):
                Fire(battleEvent, battleEvent.Targets is [var only] ? only : null);
                break;
        }
    }

    bool TryFire(BattleEvent battleEvent, CreatureBattleState? target)
    {
        if (!Rule.Applies(target, battleEvent.Results))
            return false;
        Fire(battleEvent, target);
        return true;
    }

    void Fire(BattleEvent battleEvent, CreatureBattleState? target)
    {
        executor(Rule.GetStrength(target, battleEvent.Results), battleEvent.Requests, target);
        Rule.Data.IncreaseCounter();
    }
}
