using Thornvale.Client.App;
using Thornvale.Client.Ui.Framework;

namespace Thornvale.Client.Ui.Bars;

/// <summary>Puts a feature's panel on the screen in one of the usual arrangements. A feature calls this when it starts.</summary>
public sealed class RootSceneHelper(
    ExclusivePanelManager fullscreenPanel, ConditionalPanelManager fullscreenOverlay, RootPanel rootPanel, BottomBar bottomBar, TopBar topBar,
    CurrencyPanel2 currencyPanel)
{
    /// <summary>A panel between the top bar and the main bar below.</summary>
    /// <param name="showBack">Offers the way back in place of the shop.</param>
    /// <param name="highlightBottomButton">The screen's own button.</param>
    /// <param name="isPlusVisible">Offers to buy more of the currencies.</param>
    /// <param name="currencies">Those that matter here; none hides the panel.</param>
    public Task SetupDefault(object panel, bool showBack, BottomBar.Button highlightBottomButton, bool showTopBar, bool isPlusVisible,
        params Currency[] currencies)
    {
        SetBottomBar(showBack, highlightBottomButton);
        return Task.WhenAll(ShowRootPanel(), rootPanel.DefaultPanel.SwitchTo(panel), rootPanel.BottomBar.SwitchTo(bottomBar),
            ShowTopBar(showTopBar), ShowCurrencies(isPlusVisible, currencies));
    }

    /// <summary>The same with a bar of the screen's own below.</summary>
    public async Task SetupDefault(object panel, object ownBottomBar, bool showTopBar, bool isPlusVisible, params Currency[] currencies)
    {
        Task[] overlays = [ShowTopBar(showTopBar), ShowCurrencies(isPlusVisible, currencies)];
        await ShowRootPanel();
        await Task.WhenAll([rootPanel.DefaultPanel.SwitchTo(panel), rootPanel.BottomBar.SwitchTo(ownBottomBar), .. overlays]);
    }

    /// <summary>Another bar below the same panel: one of the screen's own, or the main one with the way back.</summary>
    public Task SwitchBottomBar(object? own = null)
    {
        if (own == null) SetBottomBar(showBack: true, BottomBar.Button.NONE);
        return rootPanel.BottomBar.SwitchTo(own ?? bottomBar);
    }

    /// <summary>A panel that fills the whole screen.</summary>
    public async Task SetupFullScreen(object panel, bool isPlusVisible = false, params Currency[] currencies)
    {
        await Task.WhenAll(fullscreenPanel.SwitchTo(panel), ShowTopBar(false), ShowCurrencies(isPlusVisible, currencies));
        if (ReferenceEquals(fullscreenPanel.TargetPanel, panel)) await rootPanel.DefaultPanel.SwitchTo(null); // the player may have gone back meanwhile
    }

    /// <summary>The feature's panel that the player sees.</summary>
    public object? GetActivePanel() => ReferenceEquals(fullscreenPanel.ActivePanel, rootPanel) ? rootPanel.DefaultPanel.ActivePanel : fullscreenPanel.ActivePanel;

    Task ShowRootPanel() => fullscreenPanel.SwitchTo(rootPanel);

    void SetBottomBar(bool showBack, BottomBar.Button highlighted)
    {
        bottomBar.SetButtonVisibility(BottomBar.Button.BACK, showBack);
        bottomBar.SetButtonVisibility(BottomBar.Button.SHOP, !showBack);
        bottomBar.HighlightButton(highlighted);
    }

    Task ShowTopBar(bool visible) => ShowOverlay(topBar, visible);

    Task ShowCurrencies(bool isPlusVisible, Currency[] currencies)
    {
        currencyPanel.IsPlusVisible = isPlusVisible;
        if (currencies.Length > 0) currencyPanel.SetVisible(currencies);
        return ShowOverlay(currencyPanel, currencies.Length > 0);
    }

    Task ShowOverlay(object model, bool visible) => visible ? fullscreenOverlay.ShowOverlay(model) : fullscreenOverlay.HideOverlay(model);
}
