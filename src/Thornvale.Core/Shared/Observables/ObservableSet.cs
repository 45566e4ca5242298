namespace Thornvale.Core.Shared;

/// <summary>A set that announces what came and what went.</summary>
public sealed class ObservableSet<T>
{
    readonly HashSet<T> _set = [];
    readonly Subscriptions<Subscription> _subscriptions = new();

    sealed record Subscription(Action<IReadOnlyCollection<T>> OnAddItems, Action<IReadOnlyCollection<T>> OnRemoveItems);

    public IReadOnlyCollection<T> Items => _set;

    public IDisposable Subscribe(Action<IReadOnlyCollection<T>> onAddItem, Action<IReadOnlyCollection<T>> onRemoveItem) =>
        _subscriptions.Add(new(onAddItem, onRemoveItem));

    public void Add(T item) => AddRange([item]);
    public void Remove(T item) => RemoveRange([item]);

    public void AddRange(IEnumerable<T> items)
    {
        var added = items.Where(_set.Add).ToArray();
        if (added.Length > 0) _subscriptions.Notify(subscription => subscription.OnAddItems(added));
    }

    public void RemoveRange(IEnumerable<T> items)
    {
        var removed = items.Where(_set.Remove).ToArray();
        if (removed.Length > 0) _subscriptions.Notify(subscription => subscription.OnRemoveItems(removed));
    }
}
