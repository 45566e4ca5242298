using System.Globalization;
using Thornvale.Client.Services.StandIns;
using Thornvale.Core.Net;

namespace Thornvale.Client.Services.SignIn;

public sealed class FacebookService([Inject("facebook")] ISignInPlatform platform, ReceivedEvents events, NetworkLog diagnostics, ILog log)
    : ISocialIntegrationService
{
    const string Label = "<color=blue>[FacebookSDK]</color>";

    /// <summary>Outlives a sign-out.</summary>
    string _userId = "";

    public string ServiceName => "facebook";
    public bool IsInitialized { get; private set; }
    public bool IsLoggedIn => IsInitialized && platform.User is { Token.Length: > 0 };
    public Dictionary<string, object?> AccessData => platform.User is { Token.Length: > 0 } user ? new() { ["access_token"] = user.Token } : [];
    public string? UserName => _userId;

    public Task Initialize(CancellationToken cancel)
    {
        if (cancel.IsCancellationRequested) return Task.FromCanceled(cancel);
        IsInitialized = platform.Available;
        return Task.CompletedTask;
    }

    public async Task LogIn(CancellationToken cancel)
    {
        if (!platform.Available) return;
        diagnostics.Notify(Label, "Start Login");
        var answer = await platform.SignIn(cancel);
        if (answer.User is { } user)
        {
            diagnostics.Notify(Label, "LogIn DONE", "green");
            _userId = user.UserId;
        }
        else if (answer.Error.Length > 0)
        {
            diagnostics.Notify(Label, $"LogIn Error: {answer.Error}", "red");
            log.Error($"LogIn Error {answer.Error}");
        }
        else
        {
            diagnostics.Notify(Label, "LogIn Cancelled");
            log.Warn("LogIn Cancelled");
        }
    }

    public Task RefreshAccessToken(CancellationToken cancel)
    {
        if (platform.User is { } user) _userId = user.UserId;
        return Task.CompletedTask;
    }

    public void LogOut() => platform.SignOut();

    /// <summary>Whether the service also records events by itself.</summary>
    public bool AutoLogAppEvents
    {
        get;
        set
        {
            if (field == value) return;
            field = value;
            events.Write<object>("Facebook", value ? "automatic events on" : "automatic events off", null);
        }
    }

    public void LogAppEvent(string name, float? valueToSum = null, IEnumerable<KeyValuePair<string, object?>>? parameters = null) =>
        events.Write("Facebook", valueToSum == null ? name : string.Create(CultureInfo.InvariantCulture, $"{name} {valueToSum}"), parameters);
}
