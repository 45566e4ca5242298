namespace Thornvale.Client.Ui.Navigation;

public sealed partial class ApplicationNavigation
{
    /// <summary>The game's own scheme, by which its web pages speak to it.</summary>
    public const string DEEP_LINK_SCHEME = "app-qx";

    /// <summary>A link that came when nobody could follow it.</summary>
    string? _pendingLink;

    /// <summary>Somebody outside the game has opened a link: now, or as soon as it can be followed.</summary>
    public void DeepLinkActivated(string url)
    {
        analytics.Send(analytics.GamePreparationEvents.OpenDeepLink(url, "external"));
        if (FeatureRules.CanNavigateAnywhere(navigationManager.CurrentElement, navigationManager.CurrentElementName)) OpenDeepLink(url);
        else _pendingLink = url;
    }

    /// <summary>Follows a link of the game itself. A lesson doesn't let the player go.</summary>
    public void OpenDeepLink(string url, bool goBackOnFailure = false)
    {
        if (!TutorialActive) Open().Forget();

        async Task Open()
        {
            if (!await HandleDeepLink(url) && goBackOnFailure) await GoBackAsync();
        }
    }

    /// <returns>False when it leads nowhere, or to something that the player has not unlocked.</returns>
    public async Task<bool> HandleDeepLink(string url)
    {
        if (!navigationManager.ResolveLink(url, out var feature, out var parameters) || !featuresManager.IsFeatureUnlocked(feature, parameters)) return false;
        await GoToFeature(feature, parameters);
        return true;
    }

    async Task<bool> OpenPendingLink()
    {
        if (_pendingLink is not { } url || TutorialActive) return false;
        _pendingLink = null;
        return await HandleDeepLink(url);
    }
}
