namespace Thornvale.Client.Services.SignIn;

/// <summary>The default service: the only one that the start itself signs in to.</summary>
public sealed class GooglePlayGamesService([Inject("google")] ISignInPlatform platform, ILog log) : ISocialIntegrationService
{
    /// <summary>Outlives a sign-out.</summary>
    string _accessToken = "";

    public string ServiceName => "google";
    public bool IsInitialized { get; private set; }
    public bool IsLoggedIn => platform.User != null;
    public Dictionary<string, object?> AccessData => new() { ["token_id"] = _accessToken };
    public string? UserName => platform.User?.Name;

    public Task Initialize(CancellationToken cancel)
    {
        IsInitialized = true;
        return Task.CompletedTask;
    }

    public async Task LogIn(CancellationToken cancel)
    {
        if (!platform.Available) return;
        var answer = await platform.SignIn(cancel);
        if (answer.User is { } user) _accessToken = user.Token;
        else log.Error($"LogIn Error {answer.Error}");
    }

    public Task RefreshAccessToken(CancellationToken cancel)
    {
        _accessToken = platform.User?.Token ?? "";
        return Task.CompletedTask;
    }

    public void LogOut() => platform.SignOut();
}
