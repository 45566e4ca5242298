using Thornvale.Core.Shared;

namespace Thornvale.Core.Tests.Shared;

public sealed class CancellationTokenProviderTests
{
    [Fact]
    public void After_a_cancellation_or_time_out_the_next_token_is_fresh()
    {
        var provider = new CancellationTokenProvider();
        var token = provider.GetCancellationToken();
        Assert.Equal(token, provider.GetCancellationToken());
        provider.Cancel();
        provider.Cancel();
        Assert.True(token.IsCancellationRequested);

        var brief = provider.GetCancellationTokenWithTimeout(1);
        Assert.True(SpinWait.SpinUntil(() => brief.IsCancellationRequested &&
            !provider.GetCancellationToken().IsCancellationRequested, TimeSpan.FromSeconds(30)));
    }
}
