namespace Thornvale.Client.Services.Adverts;

/// <summary>The part of the advert network that runs on the player's computer.</summary>
public interface IAdvertPlatform
{
    event Action<bool>? AvailabilityChanged;
    bool VideoAvailable { get; }

    /// <summary>Ends when the player has answered, or need not be asked.</summary>
    Task AskForConsent();
    void Start(string userId, bool consent);

    /// <summary>Ends when the video is closed, also one that failed.</summary>
    /// <param name="serverParameters">Tell the game's server for whom and what the prize is.</param>
    Task<(bool Clicked, bool Rewarded, bool Failed)> Show(string placement, IReadOnlyDictionary<string, string> serverParameters, CancellationToken token);
}
