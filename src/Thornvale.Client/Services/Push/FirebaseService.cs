using Thornvale.Client.Services.StandIns;

namespace Thornvale.Client.Services.Push;

public sealed class FirebaseService(IPushPlatform platform, ReceivedEvents events, MainLoop loop, ILog log) : IFirebaseService
{
    /// <summary>Without a token in so many seconds the game goes on without.</summary>
    const double TokenPatience = 10;

    /// <summary>What the service tells about itself is nothing for the player.</summary>
    static readonly string[] Dropped = ["deleted_messages", "send_event", "send_error"];

    readonly List<FirebaseMessage> _messages = [];
    Action<FirebaseMessage>? _onMessageReceived;
    Action<string>? _onDeepLink;
    TaskCompletionSource? _initialization;
    bool _openedFromNotification, _listens;
    string _userId = "";
    string? _openedAnalyticsId, _openedDeepLink;

    public bool IsInitialized { get; private set; }
    public bool Available { get; private set; }
    public string? DeviceIdToken { get; private set; }
    public Task InitializationCompletedAsync => _initialization?.Task ?? Task.CompletedTask;

    public async Task<Result<bool>> InitializeAsync(CancellationToken cancel)
    {
        if (IsInitialized) return new(true);
        var initialization = _initialization = new();
        var complete = await platform.CheckDependencies();
        IsInitialized = true;
        if (complete)
        {
            Available = true;
            if (_userId.Length > 0) platform.SetUserId(_userId);
            try { await StartMessages(cancel); }
            catch (Exception e)
            {
                log.Error($"FIREBASE Caught error {e.Message}", e);
                CrashlyticsLogger.CrashlyticsLogException(e);
                IsInitialized = false;
                return new(e);
            }
        }
        else log.Info("FIREBASE is not available");
        initialization.SetResult();
        return new(true);
    }

    async Task StartMessages(CancellationToken cancel)
    {
        using var patience = CancellationTokenSource.CreateLinkedTokenSource(cancel);
        var delay = loop.Delay(TokenPatience, patience.Token);
        var token = platform.GetToken();
        if (await Task.WhenAny(token, delay) == token) DeviceIdToken = await token;
        else await delay; // cancelled or over
        patience.Cancel();
        if (!_listens) platform.MessageReceived += MessageReceived;
        _listens = true;
    }

    void MessageReceived(PushMessage message)
    {
        if (Dropped.Contains(message.Type)) return;
        var deepLink = message.Data.GetValueOrDefault("deep_link");
        var analyticId = message.Data.GetValueOrDefault("analytic_id");
        if (message.Title != null)
        {
            var received = new FirebaseMessage(message.Id, message.Title, message.Body ?? "", message.Data.GetValueOrDefault("sidebar_icon"), analyticId, deepLink);
            _messages.Add(received);
            _onMessageReceived?.Invoke(received);
        }
        if (!message.Opened) return;
        (_openedFromNotification, _openedAnalyticsId, _openedDeepLink) = (true, analyticId, deepLink);
        if (!string.IsNullOrEmpty(deepLink)) _onDeepLink?.Invoke(deepLink);
    }

    public bool IsOpenedFromNotification(out string? analyticId, out string? deepLink)
    {
        (analyticId, deepLink) = (_openedAnalyticsId, _openedDeepLink);
        return _openedFromNotification;
    }

    public void ConsumeOpenedStatus() => (_openedFromNotification, _openedAnalyticsId, _openedDeepLink) = (false, null, null);

    public IDisposable Subscribe(Action<FirebaseMessage> onMessageReceived)
    {
        _onMessageReceived += onMessageReceived;
        return new GenericDisposable(() => _onMessageReceived -= onMessageReceived);
    }

    public void SubscribeDeepLink(Action<string> onDeepLink) => _onDeepLink += onDeepLink;

    public void ConsumeMessage(string id) => _messages.RemoveAll(message => message.Id == id);

    public void SetUserId(int userId)
    {
        _userId = $"gamestate_{userId}";
        if (Available) platform.SetUserId(_userId);
    }

    public void LogEvent(string name, IEnumerable<KeyValuePair<string, object>>? parameters = null) => events.Write("Firebase", name, parameters);
}
