using Thornvale.Core.Shared;

namespace Thornvale.Core.Tests.Shared;

public sealed class CancellationTokenProviderTests
{
    [Fact]
    public void After_a_cancellation_the_next_token_is_fresh()
    {
        var provider = new CancellationTokenProvider();
        var token = provider.GetCancellationToken();
        Assert.Equal(token, provider.GetCancellationToken());
        provider.Cancel();
        provider.Cancel();
        Assert.True(token.IsCancellationRequested);
        Assert.False(provider.GetCancellationToken().IsCancellationRequested);
    }
}
