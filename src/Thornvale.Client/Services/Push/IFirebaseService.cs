namespace Thornvale.Client.Services.Push;

/// <summary>Push messages from the server, and the service that counts and reports for the makers of the game.</summary>
public interface IFirebaseService
{
    bool IsInitialized { get; }
    /// <summary>Whether the service can be reached at all; the game does without.</summary>
    bool Available { get; }
    /// <summary>Where push messages for this computer go; nothing until it is known.</summary>
    string? DeviceIdToken { get; }
    Task InitializationCompletedAsync { get; }
    Task<Result<bool>> InitializeAsync(CancellationToken cancel);

    /// <summary>Whether a click on a notification has opened the game, and where it leads.</summary>
    bool IsOpenedFromNotification(out string? analyticId, out string? deepLink);
    void ConsumeOpenedStatus();

    /// <summary>Earlier messages do not come again. Dispose what it returns to stop.</summary>
    IDisposable Subscribe(Action<FirebaseMessage> onMessageReceived);
    void SubscribeDeepLink(Action<string> onDeepLink);
    void ConsumeMessage(string id);

    void SetUserId(int userId);
    void LogEvent(string name, IEnumerable<KeyValuePair<string, object>>? parameters = null);
}
