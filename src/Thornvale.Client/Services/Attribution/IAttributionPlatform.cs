namespace Thornvale.Client.Services.Attribution;

/// <summary>The part of the attribution service that runs on the player's computer.</summary>
public interface IAttributionPlatform
{
    /// <summary>Names this installation to the service, and nothing else.</summary>
    string Id { get; }

    void Start(AppsFlyerServiceCallbacks callbacks);
    /// <summary>With it the service finds out when the game was removed.</summary>
    void SetUninstallToken(string firebaseToken);
}
