using Thornvale.Client.Analytics;
using Thornvale.Client.Contracts.Help;
using Thornvale.Client.Services.Dragons;
using Thornvale.Client.Services.Heroes;
using Thornvale.Client.Services.Teams;
using Thornvale.Client.Ui.Help;
using Thornvale.Client.Ui.Navigation;
using Thornvale.Client.Ui.Windows;

namespace Thornvale.Client.Ui.Teams;

/// <summary>Changes a team for its owner, one part on each screen. Nothing counts before the player saves it.</summary>
public sealed class TeamEditing(ITeamOwner owner, Func<TeamManager> createTeam, Func<TeamRules, HeroesSelector> createList,
    HeroCollectionService heroes, DragonsService dragons, BoostersInfoHelper boosters, PlayerTeamsService teams, BattleInput input,
    ApplicationNavigation navigation, FilterWindowManager filterWindows, Gamestate gamestate, AnalyticsManager analytics)
{
    public ITeamOwner Owner => owner;
    public HeroCollectionService Heroes => heroes;
    public DragonsService Dragons => dragons;
    public IBoosterStock Boosters => owner.Boosters ?? boosters;
    public PlayerTeamsService Teams => teams;
    public BattleInput Input => input;
    public FilterWindowManager FilterWindows => filterWindows;
    public AnalyticsManager Analytics => analytics;

    /// <param name="place">Whoever is chosen first goes there, if it is free.</param>
    public HeroesEditPanel EditHeroes(int place = -1)
    {
        var team = createTeam();
        team.SelectIndex = place;
        return new(this, team, createList(owner.Rules));
    }

    public DragonEditPanel EditDragon() => new(this);
    public BoostersEditPanel EditBoosters(int place = -1) => new(this, place);

    /// <summary>What the help says about teams.</summary>
    public WebContent CreateHelp() => input.CreateHelp(WebViewHelpContent.TEAM_SELECTION);

    /// <summary>Boosters that are used up leave the team, and so do heroes who are gone.</summary>
    public void Validate()
    {
        var team = owner.Team.Clone();
        var owned = Boosters.GetBoostersCard(team.Boosters).ConvertAll(booster => booster != null);
        if (team.ClearMissingBoosters(owned) | team.ClearMissingHeroes(gamestate.HeroCollection))
            owner.Save(team).Forget();
    }

    /// <summary>An editor is done.</summary>
    public Task<Result> Save(Action<Team> change)
    {
        var team = owner.Team.Clone();
        change(team);
        return navigation.GoBackAfter(() => owner.Save(team));
    }

    public void GoBack() => navigation.GoBack();
}
