namespace Thornvale.Core.Shared;

/// <summary>A cancellation source that renews itself: after each <see cref="Cancel"/> the next token is fresh.</summary>
public sealed class CancellationTokenProvider
{
    CancellationTokenSource? _cts;

    public CancellationToken GetCancellationToken() => (_cts ??= new()).Token;

    public void Cancel()
    {
        var cts = Interlocked.Exchange(ref _cts, null);
        cts?.Cancel();
        cts?.Dispose();
    }
}
