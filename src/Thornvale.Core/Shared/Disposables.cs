namespace Thornvale.Core.Shared;

/// <summary>Undoes a registration. The action must be harmless when it runs twice.</summary>
public sealed class GenericDisposable(Action? onDispose) : IDisposable
{
    public void Dispose() => onDispose?.Invoke();
}

public sealed class DisposableGroup : IDisposable
{
    readonly IEnumerable<IDisposable> _children;

    public DisposableGroup(params IDisposable[] children) => _children = children;
    public DisposableGroup(IEnumerable<IDisposable> children) => _children = children;

    public void Dispose()
    {
        foreach (var child in _children) child.Dispose();
    }
}

public static class DisposableExtensions
{
    /// <summary>In the order of registration. What is registered meanwhile stays for the next time.</summary>
    public static void DisposeAndClear(this List<IDisposable> disposables)
    {
        if (disposables.Count == 0) return;
        var now = disposables.ToArray();
        disposables.Clear();
        foreach (var disposable in now) disposable.Dispose();
    }
}
