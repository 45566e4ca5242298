using Thornvale.Client.Ui.Teams;

namespace Thornvale.Battles.Teams;

/// <summary>Where every battle begins: its screens take so long to build that they are there before.</summary>
public sealed class TeamSceneRoot : RootElementBase
{
    [SceneField] TeamPanelPresenter _team = null!;
    [SceneField] HeroesEditPanelPresenter _heroes = null!;
    [SceneField] DragonEditPanelPresenter _dragon = null!;
    [SceneField] BoostersEditPanelPresenter _boosters = null!;
    [Inject] ExclusivePanelManager _panels = null!;

    public override Task Load()
    {
        var panels = _panels.PresenterMap;
        DisposeOnUnload(panels.Register<TeamPanel>(_team));
        DisposeOnUnload(panels.Register<HeroesEditPanel>(_heroes));
        DisposeOnUnload(panels.Register<DragonEditPanel>(_dragon));
        DisposeOnUnload(panels.Register<BoostersEditPanel>(_boosters));
        return Task.CompletedTask;
    }
}
