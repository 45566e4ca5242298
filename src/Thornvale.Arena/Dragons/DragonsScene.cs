using Thornvale.Client.Ui.Framework;
using Thornvale.Client.Ui.Navigation;

namespace Thornvale.Arena.Dragons;

public sealed class DragonsScene : RootElementBase
{
    [SceneField] DragonsMainPanelPresenter _main = null!;
    [SceneField] TavernTabPresenter _tavern = null!;
    [SceneField] TavernSelectTeamPresenter _team = null!;
    [SceneField] DragonListTabPresenter _dragonList = null!;
    [SceneField] DragonDetailsPanelPresenter _details = null!;
    [Inject("DefaultPanel")] ExclusivePanelManager _panels = null!;
    [Inject] NavigationManager _navigation = null!;
    [Inject] DragonsFeature _feature = null!;

    public override Task Load()
    {
        DisposeOnUnload(_panels.PresenterMap.Register<DragonsMainPanel>(_main));
        DisposeOnUnload(_panels.PresenterMap.Register<DragonDetailsPanel>(_details));
        DisposeOnUnload(_panels.PresenterMap.Register<TavernSelectTeamPanel>(_team));
        DisposeOnUnload(_main.Tabs.Register<TavernTab>(_tavern));
        DisposeOnUnload(_main.Tabs.Register<DragonListTab>(_dragonList));
        DisposeOnUnload(_navigation.Register(ApplicationFeatures.DRAGONS, _feature));
        return Task.CompletedTask;
    }
}
