using Thornvale.Maps.HexMaps.Stars;

namespace Thornvale.Maps.HexMaps;

public sealed class HexSceneRoot : RootElementBase
{
    [SceneField] HexSceneTopViewPresenter _topView = null!;
    [SceneField] TierRewardsWindowPresenter _tierRewards = null!;
    [Inject] RootPanel _rootPanel = null!;
    [Inject] WindowStack _windows = null!;
    [Inject] NavigationManager _navigation = null!;
    [Inject] HexScene _hexScene = null!;

    public override Task Load()
    {
        DisposeOnUnload(_rootPanel.DefaultPanel.PresenterMap.Register<HexSceneTopView>(_topView));
        DisposeOnUnload(_windows.PresenterMap.Register<TierRewardsWindow>(_tierRewards));
        DisposeOnUnload(_navigation.Register(ApplicationFeatures.HEX_MAP, _hexScene));
        return Task.CompletedTask;
    }
}
