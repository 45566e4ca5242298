namespace Thornvale.Core.Shared.Signals;

/// <summary>
/// Carries the events that many unrelated parts react to. Every handler has run,
/// in the order of subscription, when <see cref="Fire"/> returns.
/// </summary>
public sealed class SignalBus
{
    readonly Dictionary<Type, Delegate> _handlers = [];

    /// <summary>Dispose what it returns to stop listening.</summary>
    public IDisposable Subscribe<TSignal>(Action<TSignal> handler)
    {
        Action<TSignal> own = signal => handler(signal); // so that one of two equal subscriptions can end without the other
        _handlers[typeof(TSignal)] = Delegate.Combine(_handlers.GetValueOrDefault(typeof(TSignal)), own);
        return new GenericDisposable(() => Unsubscribe(own));
    }

    public IDisposable Subscribe<TSignal>(Action handler) => Subscribe<TSignal>(_ => handler());

    public void Fire<TSignal>(TSignal signal) => (_handlers.GetValueOrDefault(typeof(TSignal)) as Action<TSignal>)?.Invoke(signal);

    void Unsubscribe<TSignal>(Action<TSignal> handler)
    {
        if (Delegate.Remove(_handlers.GetValueOrDefault(typeof(TSignal)), handler) is { } others) _handlers[typeof(TSignal)] = others;
        else _handlers.Remove(typeof(TSignal));
    }
}
