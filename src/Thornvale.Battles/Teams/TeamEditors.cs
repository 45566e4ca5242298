using Thornvale.Battles.Modes;
using Thornvale.Client.Contracts.Help;
using Thornvale.Client.Services.Dragons;
using Thornvale.Client.Services.Heroes;
using Thornvale.Client.Services.Teams;
using Thornvale.Client.Ui.Help;
using Thornvale.Client.Ui.Windows;
using Thornvale.Core.Model.State;

namespace Thornvale.Battles.Teams;

/// <summary>What the screens on which a team is made ready know of the player.</summary>
public sealed class TeamEditors(Func<TeamManager> createTeam, Func<IReadOnlyList<CapturingFeature>, HeroesSelector> createList, HeroCollectionService heroes,
    DragonsService dragons, BoostersInfoHelper boosters, PlayerTeamsService teams, BattleInput input, FilterWindowManager filterWindows)
{
    /// <summary>Why a hero can't fight on the maps.</summary>
    static readonly CapturingFeature[] Locks = [CapturingFeature.TRAINING_ARENA, CapturingFeature.TEAM_FULL];

    public HeroCollectionService Heroes => heroes;
    public DragonsService Dragons => dragons;
    public BoostersInfoHelper Boosters => boosters;
    public PlayerTeamsService Teams => teams;
    public BattleInput Input => input;
    public FilterWindowManager FilterWindows => filterWindows;

    /// <summary>What the help says about teams.</summary>
    public WebContent CreateHelp() => input.CreateHelp(WebViewHelpContent.TEAM_SELECTION);

    public TeamManager CreateTeam() => createTeam();
    public HeroesSelector CreateHeroesList() => createList(Locks);
}
