using Thornvale.Client.Contracts.Market;

namespace Thornvale.Shop;

/// <summary>The way to the markets. Who comes the first time is told what they are good for.</summary>
public sealed class MarketFeature(MarketPanel panel, RootSceneHelper rootSceneHelper, CurrencyPanel2 currencies, AssetBundleManager bundles,
    SoundsManager sounds, FirstVisit firstVisit) : NavigationElementBase
{
    const string Art = "local_market";

    public override async Task StartUp(object? parameters)
    {
        await bundles.HoldBundle(Art, this);
        sounds.PlayMusic(Music.Market);
        sounds.PlayMarketSound(MarketSound.ShopOpen);
        panel.SwitchTab(TabOf(parameters));
        panel.TabChanged += ShowCurrencies;
        await rootSceneHelper.SetupDefault(panel, panel.BottomBar, showTopBar: false, isPlusVisible: true, [.. panel.Market.Kind.Currencies]);
        await firstVisit.Greet(ContentType.MARKET, DialogPanel.NarratorType.WANDA, "tutorial.dialogues.market");
    }

    public override Task Restart(object? parameters)
    {
        panel.SwitchTab(TabOf(parameters));
        return Task.CompletedTask;
    }

    public override Task TearDown()
    {
        panel.TabChanged -= ShowCurrencies;
        bundles.ReleaseBundle(Art, this);
        return Task.CompletedTask;
    }

    static MarketPanelTab TabOf(object? parameters) => (parameters as MarketSceneParameters)?.TabId ?? MarketPanelTab.PLAYER_MARKET;

    void ShowCurrencies() => currencies.SetVisible(panel.Market.Kind.Currencies);
}
