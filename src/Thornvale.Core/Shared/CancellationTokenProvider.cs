namespace Thornvale.Core.Shared;

/// <summary>A cancellation source that renews itself: after each <see cref="Cancel"/> the next token is fresh.</summary>
public sealed class CancellationTokenProvider
{
    CancellationTokenSource? _cts;

    public CancellationToken GetCancellationToken() => (_cts ??= new()).Token;

    /// <summary>The token also ends by itself, and the provider then drops its source.</summary>
    public CancellationToken GetCancellationTokenWithTimeout(int millis)
    {
        var cts = _cts ??= new();
        cts.CancelAfter(millis);
        // A timer ends it on a thread of its own, perhaps when there is a newer source.
        cts.Token.Register(() => Interlocked.CompareExchange(ref _cts, null, cts));
        return cts.Token;
    }

    public void Cancel()
    {
        var cts = Interlocked.Exchange(ref _cts, null);
        cts?.Cancel();
        cts?.Dispose();
    }
}
