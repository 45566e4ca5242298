using Thornvale.Battles.Modes;
using Thornvale.Client.Services.Teams;
using Thornvale.Client.Ui.Framework;
using Thornvale.Client.Ui.Help;
using Thornvale.Core.Model.Config;
using Thornvale.Core.Model.State;

namespace Thornvale.Battles.Teams;

/// <summary>The player chooses who fights, and who leads.</summary>
public sealed class HeroesEditPanel : SelectableModelBase
{
    readonly BattleMode _mode;
    readonly BattleRun _run;
    readonly TeamEditors _editors;

    public HeroesEditPanel(BattleMode mode, BattleRun run, TeamEditors editors)
    {
        (_mode, _run, _editors) = (mode, run, editors);
        (Team, List, Help) = (editors.CreateTeam(), editors.CreateHeroesList(), editors.CreateHelp());
        Team.OnChanged += () => List.SetupHeroInTeam(Team.GetHeroesIds());
    }

    public WebContent Help { get; }
    public BattleConfig Battle => _run.Config;
    public int Stars => _run.Stars;
    public TeamManager Team { get; }
    public HeroesSelector List { get; }
    public int TeamNumber => _run.Team.IndexPerType + 1;

    public override void Selected()
    {
        base.Selected();
        Team.Setup(_run.Team.Heroes, _run.Team.LeaderSlot);
        List.SetupHeroInTeam(Team.GetHeroesIds());
    }

    public async Task Save()
    {
        if (Team.IsEmpty) _editors.Input.Warn("team_selection.team_empty.toast");
        else if (await Team.ConfirmSave())
            await _mode.SaveTeam(team => (team.Heroes, team.LeaderSlot, team.Power) = (Team.GetHeroesIds(), Team.LeaderSlot, Team.GetTeamPower()));
    }

    public void Back() => _mode.GoBack();
    public Task ShowHero(Creature hero) => _editors.Input.ShowHero(hero, BattleInput.PREPARE);
    public Task ShowEnemy(CreatureDescription enemy) => _editors.Input.ShowEnemy(new(enemy, Battle.BattleKey), BattleInput.PREPARE);
}
