namespace Thornvale.Client.Ui.Components;

/// <summary>
/// Shows something that is loaded first, and gives it back at clean-up. It holds one thing at a time; a newer load replaces
/// an older one that still runs.
/// </summary>
public abstract class MemoryManagedElement : Component
{
    CancellationTokenSource? _cancellationTokenSource;

    /// <summary>A load has ended, also when nothing came. A cancelled one does not tell.</summary>
    public event Action? OnReady;

    public IDisposable OnReadySubscribe(Action action)
    {
        OnReady += action;
        return new GenericDisposable(() => OnReady -= action);
    }

    protected bool LoadingInProgress => _cancellationTokenSource != null;

    /// <summary>Runs a load, which leaves everything as it is once its token is cancelled.</summary>
    protected async Task Load(Func<CancellationToken, Task> load)
    {
        CancelLoading();
        var source = _cancellationTokenSource = new();
        try
        {
            await load(source.Token);
        }
        finally
        {
            if (_cancellationTokenSource == source) _cancellationTokenSource = null;
        }
        if (!source.IsCancellationRequested) OnReady?.Invoke();
    }

    protected void CancelLoading()
    {
        _cancellationTokenSource?.Cancel();
        _cancellationTokenSource = null;
    }
}
