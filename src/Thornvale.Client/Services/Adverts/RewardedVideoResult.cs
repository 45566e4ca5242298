namespace Thornvale.Client.Services.Adverts;

/// <summary>What became of a video that was shown.</summary>
public sealed class RewardedVideoResult(bool adClicked, bool adRewarded, bool adFailed, DateTimeOffset shown, TimeProvider time)
{
    public bool AdClicked => adClicked;
    public bool AdRewarded => adRewarded;

    public string GetStatus() => adFailed ? "failed" : adRewarded ? "showed" : "partial_showed";

    /// <summary>Seconds from its start until now.</summary>
    public long GetDuration() => time.GetUtcNow().ToUnixTimeSeconds() - shown.ToUnixTimeSeconds();
}
