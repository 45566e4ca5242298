using System.Globalization;
using Thornvale.Client.App;
using Thornvale.Core.Net.Rest;

namespace Thornvale.Client.Services.Adverts;

public sealed class IronSourceService(IAdvertPlatform platform, UserAccount userAccount, GameApiConfig server, MainLoop loop, TimeProvider time)
    : IRewardedVideoAdsService
{
    Task? _consent;

    public event Action<bool>? OnAvailabilityChanged;
    public bool IsInitialized { get; private set; }

    public Task ShowAdConsentWindowIfRequired() => _consent ??= platform.AskForConsent();
    public void Initialize(bool consent) => Start(consent).Forget();
    public bool IsVideoAvailable() => platform.VideoAvailable;

    public async Task<RewardedVideoResult> ShowRewardedVideo(string placementName, string packageId, CancellationToken token)
    {
        var shown = time.GetUtcNow();
        var (clicked, rewarded, failed) = await platform.Show(placementName, new Dictionary<string, string>
        {
            ["user_id"] = UserId, ["package_id"] = packageId, ["env"] = server.HostName.ToLowerInvariant(),
            ["is_kiv_dropin"] = userAccount.IsDropinRedirect.ToString(),
        }, token);
        return new(clicked, rewarded, failed, shown, time);
    }

    string UserId => userAccount.UserId.ToString(CultureInfo.InvariantCulture);

    async Task Start(bool consent)
    {
        await loop.Until(() => userAccount.IsValidAccount);
        platform.Start(UserId, consent);
        if (!IsInitialized) platform.AvailabilityChanged += available => OnAvailabilityChanged?.Invoke(available);
        IsInitialized = true;
    }
}
