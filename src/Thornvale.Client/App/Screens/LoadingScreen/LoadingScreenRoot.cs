using Thornvale.Client.Ui.Framework;
using Thornvale.Client.Ui.Navigation;

namespace Thornvale.Client.App;

public sealed class LoadingScreenRoot : RootElementBase
{
    [SceneField] LoadingScreenPanelPresenter _panel = null!;
    [Inject] ExclusivePanelManager _panels = null!;
    [Inject] NavigationManager _navigation = null!;
    [Inject] LoadingScreen2 _feature = null!;

    public override Task Load()
    {
        DisposeOnUnload(_panels.PresenterMap.Register<LoadingScreenPanel>(_panel));
        DisposeOnUnload(_navigation.Register(ApplicationFeatures.LOADING_SCREEN, _feature));
        return Task.CompletedTask;
    }
}
