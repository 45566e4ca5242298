using Thornvale.Battles.Modes;
using Thornvale.Client.Contracts.Help;
using Thornvale.Client.Services.Dragons;
using Thornvale.Client.Services.Heroes;
using Thornvale.Client.Services.Switches;
using Thornvale.Client.Services.Teams;
using Thornvale.Client.Ui.Help;
using Thornvale.Client.Ui.Windows;
using Thornvale.Core.Model.Battle;
using Thornvale.Core.Model.State;
using Thornvale.Core.Shared;

namespace Thornvale.Battles.Teams;

/// <summary>What the screens on which a team is made ready know of the player.</summary>
public sealed class TeamEditors(Func<TeamManager> createTeam, Func<IReadOnlyList<CapturingFeature>, HeroesSelector> createList, HeroCollectionService heroes,
    DragonsService dragons, BoostersInfoHelper boosters, PlayerTeamsService teams, BattleInput input, FilterWindowManager filterWindows, ActiveFeaturesService features)
{
    /// <summary>Why a hero can't fight on the maps.</summary>
    static readonly CapturingFeature[] Locks = [CapturingFeature.TRAINING_ARENA, CapturingFeature.TEAM_FULL];

    public HeroCollectionService Heroes => heroes;
    public DragonsService Dragons => dragons;
    public BoostersInfoHelper Boosters => boosters;
    public PlayerTeamsService Teams => teams;
    public BattleInput Input => input;
    public FilterWindowManager FilterWindows => filterWindows;

    /// <summary>How many teams the player may keep for such battles.</summary>
    public int GetTeamsCount(BattleType battleType) =>
        features.IsFeatureActive(Features.TEAM_PRESETS) ? teams.GetTeamSelectionConfigForBattleType(battleType)?.AvailableTeamSlotsAmount ?? 1 : 1;

    /// <summary>What the help says about teams.</summary>
    public WebContent CreateHelp() => input.CreateHelp(WebViewHelpContent.TEAM_SELECTION);

    public TeamManager CreateTeam() => createTeam();
    public HeroesSelector CreateHeroesList() => createList(Locks);
}
