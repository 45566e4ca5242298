using Thornvale.Client.Ui.Framework;
using Thornvale.Client.Ui.Navigation;

namespace Thornvale.Arena.Training;

public sealed class ArenaScene : RootElementBase
{
    [SceneField] ArenaPanelPresenter _panel = null!;
    [SceneField] ArenaSelectorPanelPresenter _selector = null!;
    [Inject("DefaultPanel")] ExclusivePanelManager _panels = null!;
    [Inject] NavigationManager _navigation = null!;
    [Inject] ArenaFeature _feature = null!;

    public override Task Load()
    {
        DisposeOnUnload(_panels.PresenterMap.Register<ArenaPanel>(_panel));
        DisposeOnUnload(_panels.PresenterMap.Register<ArenaSelectorPanel>(_selector));
        DisposeOnUnload(_navigation.Register(ApplicationFeatures.ARENA, _feature));
        return Task.CompletedTask;
    }
}
