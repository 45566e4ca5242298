namespace Thornvale.Combat.Engine;

/// <summary>A creature's passive effects, and their triggers sorted by what they answer to: battles ask for them at every step.</summary>
sealed class TriggerIndex
{
    readonly List<IPassiveEffect> _effects = [];
    readonly Dictionary<Type, object> _byType = [];
    IEventTrigger[][]? _byEvent;
    IStatsModifier[]? _statsModifiers;

    public IReadOnlyList<IPassiveEffect> Effects => _effects;

    public IStatsModifier[] StatsModifiers => _statsModifiers ??= [.. _effects.SelectMany(effect => effect.StatsModifiers)];

    public void Add(IPassiveEffect effect)
    {
        _effects.Add(effect);
        Forget();
    }

    public void Remove(Predicate<IPassiveEffect> match)
    {
        if (_effects.RemoveAll(match) > 0)
            Forget();
    }

    public void ResetCounters(bool wave, bool turn, bool round)
    {
        foreach (var effect in _effects)
            effect.ResetCounter(wave, turn, round);
    }

    void Forget()
    {
        _byType.Clear();
        _byEvent = null;
        _statsModifiers = null;
    }

    public T[] Of<T>() where T : class
    {
        if (_byType.TryGetValue(typeof(T), out var known))
            return (T[])known;
        T[] triggers = [.. _effects.SelectMany(effect => effect.Triggers).OfType<T>()];
        _byType[typeof(T)] = triggers;
        return triggers;
    }

    public IEventTrigger[] Of(BattleEventKind kind)
    {
        _byEvent ??= SortByEvent();
        return _byEvent[(int)kind];
    }

    IEventTrigger[][] SortByEvent()
    {
        var all = Of<IEventTrigger>();
        return [.. Enum.GetValues<BattleEventKind>().Select(kind => Array.FindAll(all, trigger => trigger.Answers(kind)))];
    }
}
