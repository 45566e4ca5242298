using Thornvale.Client.Services.StandIns;

namespace Thornvale.Client.Services.Attribution;

/// <summary>
/// Knows which link has brought the player here. The link's value, a code that the lobby redeems, is kept until somebody has
/// used it, also over the end of the game, and is never handed out again afterwards.
/// </summary>
public sealed class AppsFlyerService(IAttributionPlatform platform, ReceivedEvents events, SettingsStore store, ILog log)
{
    const string _AF_DEEPLINK = "AF_DEEPLINK", _AF_CONSUMED_DEEPLINK = "_AF_CONSUMED_DEEPLINK";

    Action<string>? _deepLinkHandler;

    public bool IsInitialized { get; private set; }
    public bool HasUninstallToken { get; private set; }

    public void Initialize()
    {
        if (IsInitialized) return;
        HasUninstallToken = false;
        var callbacks = new AppsFlyerServiceCallbacks(log);
        callbacks.OnDeepLink += HandleDeepLink;
        platform.Start(callbacks);
        IsInitialized = true;
    }

    public string GetId() => platform.Id;

    public Task SetUninstallToken(string firebaseToken)
    {
        log.Debug("AppsFlyer gets the uninstall token");
        platform.SetUninstallToken(firebaseToken);
        HasUninstallToken = true;
        return Task.CompletedTask;
    }

    /// <summary>Empty when no link waits.</summary>
    public string CachedDeepLink() => store.GetString(_AF_DEEPLINK, "")!;

    public bool HasLinkToConsume() => CachedDeepLink() is { Length: > 0 } link && link != Consumed;

    /// <summary>There is one handler. A link that waits reaches it at once.</summary>
    public void SetDeepLinkHandler(Action<string>? handler)
    {
        _deepLinkHandler = handler;
        if (HasLinkToConsume()) handler?.Invoke(CachedDeepLink());
    }

    public void DeepLinkConsumed()
    {
        if (CachedDeepLink() is { Length: > 0 } link) store.SetString(_AF_CONSUMED_DEEPLINK, link);
        store.Delete(_AF_DEEPLINK);
    }

    public void HandleDeepLink(string linkToken)
    {
        if (linkToken == Consumed) return;
        store.SetString(_AF_DEEPLINK, linkToken);
        _deepLinkHandler?.Invoke(linkToken);
    }

    public void SendEvent(string name, IEnumerable<KeyValuePair<string, string>>? values = null) => events.Write("AppsFlyer", name, values);

    string Consumed => store.GetString(_AF_CONSUMED_DEEPLINK, "")!;
}
