using Thornvale.Client.Ui.Framework;
using Thornvale.Client.Ui.Navigation;

namespace Thornvale.Client.App;

public sealed class CutsceneSceneRoot : RootElementBase
{
    [SceneField] CutscenePanelPresenter _cutscenePanelPresenter = null!;
    [Inject] ExclusivePanelManager _fullScreenPanels = null!;
    [Inject] NavigationManager _navigationManager = null!;
    [Inject] CutsceneScene _cutsceneScene = null!;

    public override Task Load()
    {
        DisposeOnUnload(_fullScreenPanels.PresenterMap.Register<CutscenePanel>(_cutscenePanelPresenter));
        DisposeOnUnload(_navigationManager.Register(ApplicationFeatures.CUTSCENE, _cutsceneScene));
        return Task.CompletedTask;
    }
}
