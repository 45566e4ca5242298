using Thornvale.Client.Contracts.Market;
using Thornvale.Client.Services.Bundles;
using Thornvale.Client.Services.Notifications;
using Thornvale.Client.Services.Onboarding;
using Thornvale.Client.Services.Sounds;
using Thornvale.Client.Ui.Bars;
using Thornvale.Client.Ui.Navigation;
using Thornvale.Client.Ui.Panels;
using Thornvale.Core.Model.State;

namespace Thornvale.Shop;

/// <summary>The way to the markets. Who comes the first time is told what they are good for.</summary>
public sealed class MarketFeature(MarketPanel panel, RootSceneHelper rootSceneHelper, CurrencyPanel2 currencies, AssetBundleManager bundles, SoundsManager sounds,
    WindowNotificationsManager news, Gamestate gamestate, OnboardingService onboarding, DialogPanelHelper dialogs) : NavigationElementBase
{
    const string Art = "local_market";
    const int Introduced = 30;

    public override async Task StartUp(object? parameters)
    {
        await bundles.HoldBundle(Art, this);
        sounds.PlayMusic(Music.Market);
        sounds.PlayMarketSound(MarketSound.ShopOpen);
        news.AllowedNotification = [];
        panel.SwitchTab(TabOf(parameters));
        panel.TabChanged += ShowCurrencies;
        await rootSceneHelper.SetupDefault(panel, panel.BottomBar, showTopBar: false, isPlusVisible: true, [.. panel.Market.Kind.Currencies]);
        if (gamestate.OnBoardProgress.ContentToShow(ContentType.MARKET, Introduced)) await Introduce();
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

    Task Introduce() => dialogs.BeginDialog(new DialogPanel
    {
        Narrator = DialogPanel.NarratorType.WANDA, Message = "tutorial.dialogues.market", Offset = 200,
        DefaultCloseAction = () =>
        {
            dialogs.EndDialog().Forget();
            onboarding.ContentTutorialShown(ContentType.MARKET, OnBoardProgress.COMPLETE).Forget();
        },
    });
}
