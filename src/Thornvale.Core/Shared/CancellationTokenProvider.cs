namespace Thornvale.Core.Shared;

/// <summary>A cancellation source that renews itself: after each <see cref="Cancel"/> the next token is fresh.</summary>
public sealed class CancellationTokenProvider
{
    CancellationTokenSource? _cts;

    public CancellationToken GetCancellationToken() => (_cts ??= new()).Token;

    /// <summary>The token also ends by itself, and the provider then drops its source.</summary>
    public CancellationToken GetCancellationTokenWithTimeout(int millis)
    {
        var token = GetCancellationToken();
        _cts!.CancelAfter(millis);
        token.Register(Cancel);
        return token;
    }

    public void Cancel()
    {
        var cts = _cts;
        _cts = null;
        cts?.Cancel();
        cts?.Dispose();
    }
}
