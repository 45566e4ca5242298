namespace Thornvale.Core.Shared;

/// <summary>Announces that something happened.</summary>
public sealed class Observable
{
    readonly Subscriptions<Action> _subscriptions = new();

    /// <summary>Disposing what it returns removes exactly this subscription.</summary>
    public IDisposable Subscribe(Action subscription) => _subscriptions.Add(subscription);

    /// <summary>Who joins or leaves meanwhile does so for the next time.</summary>
    public void NotifyChange() => _subscriptions.Notify(subscription => subscription());
}

/// <summary>Holds one object and announces changes inside it. A subscriber gets the object at once.</summary>
public sealed class Observable<T>(T value)
{
    readonly Subscriptions<Action<T>> _subscriptions = new();

    public T Value { get; } = value;

    public IDisposable Subscribe(Action<T> subscription)
    {
        var registration = _subscriptions.Add(subscription);
        subscription(Value);
        return registration;
    }

    public void NotifyChange() => _subscriptions.Notify(subscription => subscription(Value));
}
