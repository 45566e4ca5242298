using Newtonsoft.Json;
using Thornvale.Core.Net;

namespace Thornvale.Client.Services.SignIn;

/// <summary>Keeps the last sign-in itself, over the end of the game too.</summary>
public sealed class AppleIdService([Inject("apple_id")] ISignInPlatform platform, SettingsStore store, NetworkLog diagnostics) : ISocialIntegrationService
{
    const string Label = "<color=blue>[AppleID]</color>", Key = "login.apple_id"; // no text

    UserInfo _userInfo;

    /// <summary>As the service gives it; texts may be missing.</summary>
    record struct UserInfo(string? userId, string? email, string? displayName, string? idToken, string? error, int userDetectionStatus);

    public string ServiceName => "apple_id";
    public bool IsInitialized { get; private set; }
    public bool IsLoggedIn => !string.IsNullOrEmpty(_userInfo.userId);
    public string? UserName => _userInfo.displayName;

    public Dictionary<string, object?> AccessData => new()
    {
        ["user_id"] = _userInfo.userId, ["email"] = _userInfo.email, ["display_name"] = _userInfo.displayName,
        ["id_token"] = _userInfo.idToken, ["error"] = _userInfo.error,
    };

    public Task Initialize(CancellationToken cancel)
    {
        try { _userInfo = JsonConvert.DeserializeObject<UserInfo>(store.GetString(Key, "{}")!); }
        catch (JsonException) { _userInfo = default; } // signed out
        IsInitialized = true;
        return Task.CompletedTask;
    }

    public async Task LogIn(CancellationToken cancel)
    {
        if (!platform.Available) return;
        diagnostics.Notify(Label, "Start Login");
        var answer = await platform.SignIn(cancel);
        _userInfo = answer.User is { } user ? new(user.UserId, user.Email, user.Name, user.Token, null, 0) : default;
        diagnostics.Notify(Label, IsLoggedIn ? "Login success" : $"Login failed: id:{answer.Error}", IsLoggedIn ? "white" : "red");
        store.SetString(Key, JsonConvert.SerializeObject(_userInfo));
    }

    public Task RefreshAccessToken(CancellationToken cancel)
    {
        diagnostics.Notify(Label, "Refresh access token");
        return Task.CompletedTask;
    }

    public void LogOut()
    {
        diagnostics.Notify(Label, "Logout");
        store.SetString(Key, "{}");
        _userInfo = default;
        platform.SignOut();
    }
}
