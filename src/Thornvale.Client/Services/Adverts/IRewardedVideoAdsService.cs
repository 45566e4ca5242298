namespace Thornvale.Client.Services.Adverts;

/// <summary>Videos that the player watches for a prize. The server gives it; this only tells what he saw.</summary>
public interface IRewardedVideoAdsService
{
    event Action<bool>? OnAvailabilityChanged;
    bool IsInitialized { get; }

    Task<RewardedVideoResult> ShowRewardedVideo(string placementName, string packageId, CancellationToken token);
    /// <summary>Where the law wants it, and once in each run.</summary>
    Task ShowAdConsentWindowIfRequired();
    /// <summary>Starts once the player is signed in.</summary>
    /// <param name="consent">He agrees to adverts that are chosen for him.</param>
    void Initialize(bool consent);
    bool IsVideoAvailable();
}
