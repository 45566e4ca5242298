using Thornvale.Maps.Dungeons;

namespace Thornvale.Maps.Regions;

public sealed class RegionMapScene : RootElementBase
{
    [SceneField] RegionMapPanelPresenter _regions = null!;
    [SceneField] DungeonMapPanelPresenter _dungeons = null!;
    [SceneField] ClosedRiftWindow2Presenter _closedRift = null!;
    [SceneField] RegionMapTopBarPresenter _topBar = null!;
    [Inject] RootPanel _rootPanel = null!;
    [Inject] WindowStack _windows = null!;
    [Inject] NavigationManager _navigation = null!;
    [Inject] RegionMap _regionMap = null!;

    public override Task Load()
    {
        DisposeOnUnload(_rootPanel.DefaultPanel.PresenterMap.Register<RegionMapPanel>(_regions));
        DisposeOnUnload(_rootPanel.DefaultPanel.PresenterMap.Register<DungeonMapPanel>(_dungeons));
        DisposeOnUnload(_windows.PresenterMap.Register<ClosedRiftWindow2>(_closedRift));
        DisposeOnUnload(_rootPanel.DefaultOverlay.PresenterMap.Register<RegionMapTopBar>(_topBar));
        DisposeOnUnload(_navigation.Register(ApplicationFeatures.REGION_MAP, _regionMap));
        return Task.CompletedTask;
    }
}
