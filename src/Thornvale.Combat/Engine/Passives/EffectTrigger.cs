namespace Thornvale.Combat.Engine;

public static class EffectTrigger
{
    /// <summary>The creature's triggers of one kind: those of its passive effects, then the timed effects that are such triggers themselves.</summary>
    public static TriggerSequence<T> GetTriggers<T>(CreatureBattleState creature) where T : class => new(creature);

    /// <summary>What both sides of an attack or skill add to it.</summary>
    public static TMod EvaluateMods<TMod>(CreatureBattleState attacker, CreatureBattleState target) where TMod : struct
    {
        var mod = new TMod();
        foreach (var modificator in GetTriggers<IAttackerModificator<TMod>>(attacker))
            modificator.Evaluate(target, ref mod);
        foreach (var modificator in GetTriggers<ITargetModificator<TMod>>(target))
            modificator.Evaluate(attacker, ref mod);
        return mod;
    }
}

/// <summary>Reads the creature's lists as it goes.</summary>
public struct TriggerSequence<T>(CreatureBattleState creature) where T : class
{
    readonly T[] _passive = creature.GetPassiveTriggers<T>();
    int _next;

    public T Current { get; private set; } = null!;

    public readonly TriggerSequence<T> GetEnumerator() => this;

    public bool MoveNext()
    {
        if (_next < _passive.Length)
        {
            Current = _passive[_next++];
            return true;
        }
        while (_next - _passive.Length < creature.TimedEffects.Count)
        {
            if (creature.TimedEffects[_next++ - _passive.Length] is T effect)
            {
                Current = effect;
                return true;
            }
        }
        return false;
    }
}
