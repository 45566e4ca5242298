using Thornvale.Heroes.Collection;
using Thornvale.Heroes.Details;

namespace Thornvale.Heroes;

/// <summary>Builds behind the loading screen what takes long. All other panels and windows are built when they are first shown.</summary>
public sealed class HeroesSceneRoot : RootElementBase
{
    [SceneField] HeroesListPanelPresenter _list = null!;
    [SceneField] HeroesDetailsPanelPresenter _details = null!;
    [Inject("DefaultPanel")] ExclusivePanelManager _panels = null!;

    public override Task Load()
    {
        DisposeOnUnload(_panels.PresenterMap.Register<HeroesListPanel>(_list));
        DisposeOnUnload(_panels.PresenterMap.Register<HeroesDetailsPanel>(_details));
        return Task.CompletedTask;
    }
}
