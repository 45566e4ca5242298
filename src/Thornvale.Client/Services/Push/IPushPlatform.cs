namespace Thornvale.Client.Services.Push;

/// <summary>A message as it arrives. One without a title only carries data.</summary>
/// <param name="Opened">The player clicked it outside the game.</param>
public sealed record PushMessage(string Id, string? Title, string? Body, IReadOnlyDictionary<string, string> Data, string Type = "", bool Opened = false);

/// <summary>The part of the push service that runs on the player's computer.</summary>
public interface IPushPlatform
{
    event Action<PushMessage>? MessageReceived;

    /// <summary>Whether all that the service needs is here.</summary>
    Task<bool> CheckDependencies();
    Task<string> GetToken();
    /// <summary>Under whom reports and events are filed.</summary>
    void SetUserId(string userId);
}
