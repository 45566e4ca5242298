using Thornvale.Client.Ui.Framework;
using Thornvale.Client.Ui.Navigation;

namespace Thornvale.Shop;

public sealed class MarketScene : RootElementBase
{
    [SceneField] MarketPanelPresenter _panel = null!;
    [Inject("DefaultPanel")] ExclusivePanelManager _panels = null!;
    [Inject] NavigationManager _navigation = null!;
    [Inject] MarketFeature _feature = null!;

    public override Task Load()
    {
        DisposeOnUnload(_panels.PresenterMap.Register<MarketPanel>(_panel));
        DisposeOnUnload(_navigation.Register(ApplicationFeatures.MARKET, _feature));
        return Task.CompletedTask;
    }
}
