using Thornvale.Client.Contracts.Help;
using Thornvale.Client.Ui.Bars;
using Thornvale.Client.Ui.Framework;
using Thornvale.Client.Ui.Navigation;

namespace Thornvale.Client.Ui.Help;

/// <summary>Opens the pages that explain the game: over the whole screen, or in a window. Where they lead into the game, going back leads to them again.</summary>
public sealed class WebViewHelp
{
    readonly WebViewHelpLinksData _links;
    readonly ApplicationNavigation _applicationNavigation;
    readonly BackButtonManager _backButtonManager;
    readonly ExclusivePanelManager _fullScreenPanels;
    readonly ConditionalPanelManager _fullScreenOverlays;
    readonly WindowStack _windowStack;
    readonly object[] _bars;
    readonly NavigationManager _navigation;
    readonly MainLoop _loop;
    object? _previousPanel;
    Action? _restorePrevious;

    public WebViewHelp(WebViewHelpPanel helpPanel, WebViewHelpLinksData links, ApplicationNavigation applicationNavigation, BackButtonManager backButtonManager,
        ExclusivePanelManager fullScreenPanels, ConditionalPanelManager fullScreenOverlays, WindowStack windowStack, TopBar topBar, CurrencyPanel2 currencies,
        NavigationManager navigation, MainLoop loop)
    {
        HelpPanel = helpPanel;
        (_links, _applicationNavigation, _backButtonManager) = (links, applicationNavigation, backButtonManager);
        (_fullScreenPanels, _fullScreenOverlays, _windowStack, _bars) = (fullScreenPanels, fullScreenOverlays, windowStack, [topBar, currencies]);
        (_navigation, _loop) = (navigation, loop);
        helpPanel.DeepLinkOpened += OpenDeepLink;
        fullScreenPanels.Changed += panel =>
        {
            if (panel != helpPanel) ForgetPrevious(); // whoever has left the screen comes back to it without its help
        };
    }

    public WebViewHelpPanel HelpPanel { get; }

    public void OpenHelp(WebViewHelpContent content)
    {
        HelpPanel.Setup($"{content}", _links.GetAddress(content));
        FillScreen();
    }

    public void OpenHelpAsWindow(WebViewHelpContent content) => OpenHelpAsWindow($"{content}", _links.GetAddress(content));

    public void OpenHelpAsWindow(string contentName, string page)
    {
        HelpPanel.Setup(contentName, page);
        _windowStack.Push(HelpPanel).Forget();
    }

    void FillScreen()
    {
        ForgetPrevious();
        if (!ReferenceEquals(_fullScreenPanels.ActivePanel, HelpPanel)) _previousPanel = _fullScreenPanels.ActivePanel;
        var bars = _bars.Where(_fullScreenOverlays.IsVisible).ToArray();
        _restorePrevious = () => RestorePrevious(bars).Forget();
        _backButtonManager.PushRestoreAction(_restorePrevious);
        Task.WhenAll([_fullScreenPanels.SwitchTo(HelpPanel), .. _bars.Select(bar => _fullScreenOverlays.HideOverlay(bar))]).Forget();
    }

    void ForgetPrevious()
    {
        if (_restorePrevious != null) _backButtonManager.RemoveRestoreAction(_restorePrevious);
        _restorePrevious = null;
    }

    Task RestorePrevious(object[] bars) =>
        Task.WhenAll([_fullScreenPanels.SwitchTo(_previousPanel), .. bars.Select(bar => _fullScreenOverlays.ShowOverlay(bar))]);

    /// <summary>Leaves the help for a place in the game. From there the player comes back to the page.</summary>
    void OpenDeepLink(string url, string? backAnchor)
    {
        var asWindow = ReferenceEquals(_windowStack.TopModel, HelpPanel);
        if (asWindow) _windowStack.Pop().Forget();
        var (name, page) = (HelpPanel.ContentName, HelpPanel.ContentUrl);
        var (feature, parameters) = (_backButtonManager.GetActiveFeature(), _backButtonManager.GetActiveParameters());
        _backButtonManager.ClearActiveFeature(); // it is not what the player goes back to: the page is
        _backButtonManager.PushRestoreAction(() => Restore().Forget());
        _applicationNavigation.OpenDeepLink(url, goBackOnFailure: true);
        if (feature != null) _backButtonManager.SetActiveFeature(feature, parameters);

        async Task Restore()
        {
            await _loop.NextFrame();
            if (feature != null && feature != _navigation.CurrentElementName)
                await _applicationNavigation.SwitchFeature(feature, parameters, checkForNotifications: false);
            else if (feature != null) _backButtonManager.SetActiveFeature(feature, parameters);
            HelpPanel.Setup(name, page, backAnchor);
            if (asWindow) await _windowStack.Push(HelpPanel);
            else FillScreen();
        }
    }
}
