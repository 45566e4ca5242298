using Thornvale.Core.Shared;

namespace Thornvale.Client.Ui.Widgets;

/// <summary>Announces that something happened.</summary>
public sealed class Observable
{
    readonly List<Action> _subscriptions = [];

    public IDisposable Subscribe(Action subscription)
    {
        _subscriptions.Add(subscription);
        return new GenericDisposable(() => _subscriptions.Remove(subscription));
    }

    /// <summary>Who joins or leaves meanwhile does so for the next time.</summary>
    public void NotifyChange()
    {
        foreach (var subscription in _subscriptions.ToArray()) subscription();
    }
}

/// <summary>Holds one object and announces changes inside it. A subscriber gets the object at once.</summary>
public sealed class Observable<T>(T value)
{
    readonly List<Action<T>> _subscriptions = [];

    public T Value { get; } = value;

    public IDisposable Subscribe(Action<T> subscription)
    {
        _subscriptions.Add(subscription);
        subscription(Value);
        return new GenericDisposable(() => _subscriptions.Remove(subscription));
    }

    public void NotifyChange()
    {
        foreach (var subscription in _subscriptions.ToArray()) subscription(Value);
    }
}
