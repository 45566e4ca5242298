using System.Collections;

namespace Thornvale.Core.Shared;

/// <summary>What readers of an observable list get.</summary>
public interface IObservableList<T> : IReadOnlyList<T>
{
    IDisposable Subscribe(Action<IReadOnlyList<T>> onAddItem, Action<IReadOnlyList<T>> onRemoveItem);

    /// <summary>The listener gets the live list.</summary>
    IDisposable Subscribe(Action<IReadOnlyList<T>> onChanged);
}

/// <summary>A list that announces what came and what went, and then that it changed.</summary>
public sealed class ObservableList<T> : IObservableList<T>
{
    readonly List<T> _list = [];
    readonly Subscriptions<AddRemoveSubscription> _addRemoveSubscriptions = new();
    readonly Subscriptions<Action<IReadOnlyList<T>>> _changeSubscriptions = new();

    sealed record AddRemoveSubscription(Action<IReadOnlyList<T>> OnAddItems, Action<IReadOnlyList<T>> OnRemoveItems);

    public T this[int index] => _list[index];
    public int Count => _list.Count;

    public IDisposable Subscribe(Action<IReadOnlyList<T>> onAddItem, Action<IReadOnlyList<T>> onRemoveItem) =>
        _addRemoveSubscriptions.Add(new(onAddItem, onRemoveItem));

    public IDisposable Subscribe(Action<IReadOnlyList<T>> onChanged) => _changeSubscriptions.Add(onChanged);

    public void Add(T item)
    {
        _list.Add(item);
        _addRemoveSubscriptions.Notify(subscription => subscription.OnAddItems([item]));
        NotifyChange();
    }

    /// <summary>Listeners hear of the item even if it wasn't there.</summary>
    public void Remove(T item)
    {
        _list.Remove(item);
        NotifyRemoved([item]);
    }

    public void Clear()
    {
        var removed = _list.ToArray();
        _list.Clear();
        NotifyRemoved(removed);
    }

    public IEnumerator<T> GetEnumerator() => _list.GetEnumerator();
    IEnumerator IEnumerable.GetEnumerator() => GetEnumerator();

    void NotifyRemoved(IReadOnlyList<T> items)
    {
        _addRemoveSubscriptions.Notify(subscription => subscription.OnRemoveItems(items));
        NotifyChange();
    }

    void NotifyChange() => _changeSubscriptions.Notify(onChanged => onChanged(_list));
}
