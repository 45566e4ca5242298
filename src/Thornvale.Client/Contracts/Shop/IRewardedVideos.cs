namespace Thornvale.Client.Contracts.Shop;

/// <summary>Films with a reward at their end.</summary>
public interface IRewardedVideos
{
    /// <summary>One waits that the player has not been told of.</summary>
    bool CanShowDotNotification(string place);
    void ShowWindow(string place);
}
