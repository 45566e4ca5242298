using Thornvale.Battles.Modes;
using Thornvale.Battles.Modes.Competition;
using Thornvale.Battles.Modes.Hex;
using Thornvale.Client.Ui.Framework;
using Thornvale.Client.Ui.Navigation;
using Thornvale.Client.Ui.Teams;

namespace Thornvale.Battles.Teams;

/// <summary>Where every battle begins: the screens of the team, and the modes that show them.</summary>
public sealed class TeamSceneRoot : RootElementBase
{
    [SceneField] TeamPanelPresenter _team = null!;
    [SceneField] HeroesEditPanelPresenter _heroes = null!;
    [SceneField] DragonEditPanelPresenter _dragon = null!;
    [SceneField] BoostersEditPanelPresenter _boosters = null!;
    [SceneField] Template _opponents = null!;
    [Inject] ExclusivePanelManager _panels = null!;
    [Inject] NavigationManager _navigation = null!;
    [Inject] CampaignBattleMode _campaign = null!;
    [Inject] DungeonBattleMode _dungeons = null!;
    [Inject] CompetitionBattleMode _competitions = null!;

    public override Task Load()
    {
        var panels = _panels.PresenterMap;
        DisposeOnUnload(panels.Register<TeamPanel>(_team));
        DisposeOnUnload(panels.Register<HeroesEditPanel>(_heroes));
        DisposeOnUnload(panels.Register<DragonEditPanel>(_dragon));
        DisposeOnUnload(panels.Register<BoostersEditPanel>(_boosters));
        foreach (var opponents in (PresenterMap[])[_heroes.Opponents, _dragon.Opponents, _boosters.Opponents])
            DisposeOnUnload(opponents.Register<BattleRun>(new PresenterFactory<EnemyTeamInfo>(_opponents, Object)));
        DisposeOnUnload(_navigation.Register(_campaign.Feature, _campaign));
        DisposeOnUnload(_navigation.Register(_dungeons.Feature, _dungeons));
        DisposeOnUnload(_navigation.Register(_competitions.Feature, _competitions));
        return Task.CompletedTask;
    }
}
