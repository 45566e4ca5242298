namespace Thornvale.Combat.Engine;

public static class EffectTrigger
{
    /// <summary>The creature's triggers of one kind: those of its passive effects, then the timed effects that are such triggers themselves.</summary>
    public static TriggerSequence<T> GetTriggers<T>(CreatureBattleState creature) where T : class, IEffectTrigger => new(creature);
}

/// <summary>Reads the creature's lists as it goes.</summary>
public struct TriggerSequence<T>(CreatureBattleState creature) where T : class, IEffectTrigger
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
