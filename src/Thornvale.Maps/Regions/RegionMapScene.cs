using Thornvale.Client.App;
using Thornvale.Client.Ui.Framework;
using Thornvale.Client.Ui.Navigation;

namespace Thornvale.Maps.Regions;

public sealed class RegionMapScene : RootElementBase
{
    [SceneField] RegionMapPanelPresenter _regions = null!;
    [SceneField] RegionMapTopBarPresenter _topBar = null!;
    [Inject] RootPanel _rootPanel = null!;
    [Inject] NavigationManager _navigation = null!;
    [Inject] RegionMap _regionMap = null!;

    public override Task Load()
    {
        DisposeOnUnload(_rootPanel.DefaultPanel.PresenterMap.Register<RegionMapPanel>(_regions));
        DisposeOnUnload(_rootPanel.DefaultOverlay.PresenterMap.Register<RegionMapTopBar>(_topBar));
        DisposeOnUnload(_navigation.Register(ApplicationFeatures.REGION_MAP, _regionMap));
        return Task.CompletedTask;
    }
}
