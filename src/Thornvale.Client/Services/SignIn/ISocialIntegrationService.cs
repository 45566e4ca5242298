namespace Thornvale.Client.Services.SignIn;

/// <summary>
/// An outside service that can vouch for the player, so that he finds his account on another computer. Its tasks end normally also when the
/// player or the service says no: <see cref="IsLoggedIn"/> then tells.
/// </summary>
public interface ISocialIntegrationService
{
    string ServiceName { get; }
    bool IsInitialized { get; }
    bool IsLoggedIn { get; }
    /// <summary>What the game's server needs to check who the player is. A new map each time.</summary>
    Dictionary<string, object?> AccessData { get; }
    string? UserName { get; }

    Task Initialize(CancellationToken cancel);
    Task LogIn(CancellationToken cancel);
    void LogOut();
    Task RefreshAccessToken(CancellationToken cancel);
}
