namespace Thornvale.Core.Shared;

/// <summary>Who listens to an observable, in the order of subscription.</summary>
sealed class Subscriptions<T> where T : notnull
{
    readonly List<Entry> _entries = [];

    sealed class Entry(T listener)
    {
        public T Listener { get; } = listener;
    }

    public IDisposable Add(T listener)
    {
        // An entry of its own, so that one of two equal listeners can leave without the other.
        var entry = new Entry(listener);
        _entries.Add(entry);
        return new GenericDisposable(() => _entries.Remove(entry));
    }

    /// <summary>Over a copy: who joins or leaves meanwhile does so for the next time.</summary>
    public void Notify(Action<T> notify)
    {
        if (_entries.Count == 0) return;
        foreach (var entry in _entries.ToArray()) notify(entry.Listener);
    }
}
