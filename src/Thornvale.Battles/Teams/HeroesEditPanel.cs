using Thornvale.Battles.Modes;
using Thornvale.Client.Services.Teams;
using Thornvale.Core.Model.State;

namespace Thornvale.Battles.Teams;

/// <summary>The player chooses who fights, and who leads.</summary>
public sealed class HeroesEditPanel : TeamEditPanel
{
    public HeroesEditPanel(BattleMode mode, BattleRun run, TeamEditors editors) : base(mode, run, editors)
    {
        (Team, List) = (editors.CreateTeam(), editors.CreateHeroesList());
        Team.OnChanged += ShowTeam;
        List.OnChange += Changed;
    }

    public TeamManager Team { get; }
    public HeroesSelector List { get; }

    public override void Selected()
    {
        base.Selected();
        Team.Setup(Run.Team.Heroes, Run.Team.LeaderSlot);
        ShowTeam();
    }

    void ShowTeam() => List.SetupHeroInTeam(Team.GetHeroesIds());

    public override async Task Save()
    {
        if (Team.IsEmpty) Editors.Input.Warn("team_selection.team_empty.toast");
        else if (await Team.ConfirmSave())
            await Mode.SaveTeam(team => (team.Heroes, team.LeaderSlot, team.Power) = (Team.GetHeroesIds(), Team.LeaderSlot, Team.GetTeamPower()));
    }

    public Task ShowHero(Creature hero) => Editors.Input.ShowHero(hero, BattleInput.PREPARE);
}
