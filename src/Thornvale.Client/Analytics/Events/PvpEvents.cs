/*
 * Builds the arena's events for opponents, defence, crystalium, seasons, leagues and tutorials.
 * Most methods turn their arguments straight into one event. Tutorial steps take a longer path:
 * TutorialView and TutorialClick call Tutorial, which gets the step's name from TutorialStateName
 * and hands it to TutorialPvp. Reward lists are first converted by RewardsFieldsHelper, and tile
 * colours by ColorText.
 */
using System.Globalization;
using Thornvale.Client.Contracts.Arena;

namespace Thornvale.Client.Analytics;

/// <summary>The arena outside its fights.</summary>
public sealed class PvpEvents(AnalyticsContext context) : EventBase(context, EventCategories.PVP)
{
    /// <summary>
    /// Values for the type parameter of EndSeason, which takes any string and sends it unchanged.
    /// </summary>
    public static class EndSeasonType
    {
        public const string SEASONAL = "Seasonal", CYCLE = "Cycle";
    }

    /// <summary>
    /// Price holds a word and not an amount: "Free" or "HC".
    /// </summary>
    public AnalyticsEvent OpponentsRefresh(bool free, int winStreakLevel) =>
        CreateEvent("opponents_refresh").AddParam("Price", free ? "Free" : "HC").AddParam("WinStreak", winStreakLevel);

    public AnalyticsEvent DefenseTeam(string action, List<KeyValuePair<string, string>> heroes, DragonData dragon) =>
        CreateEvent("defense_team").AddParam("Action", action).AddParam("Heroes", heroes).AddParam("Dragon", Dragon(dragon));

    public AnalyticsEvent DefenseBattleground(string action, string bgId) =>
        CreateEvent("defense_battleground").AddParam("Action", action).AddParam("Id", bgId);

    public AnalyticsEvent ViewTeamPvp(int opponentId, string place) =>
        CreateEvent("view_team_pvp").AddParam("Opponet_user_id", opponentId).AddParam("Place", place);

    /// <summary>
    /// ColorText lower-cases the colour's name before title-casing it, because ToTitleCase leaves
    /// words written wholly in capitals alone: RED becomes red, then Red. Without the first step it
    /// would stay RED.
    /// </summary>
    public AnalyticsEvent Crystalium(TileColor color, Statistics stats, int level, int price) =>
        CreateEvent("crystalium").AddParam("Color", ColorText(color)).AddParam("Stats", stats)
            .AddParam("Level", level).AddParam("Price", price);

    /// <summary>
    /// Uses the same ColorText as Crystalium, so a colour reads alike in both events, though the
    /// key here is Orb_color.
    /// </summary>
    public AnalyticsEvent ResetCrystalium(TileColor orbColor) => CreateEvent("reset_crystalium").AddParam("Orb_color", ColorText(orbColor));
    public AnalyticsEvent TabSwitchPvp(string tabName) => CreateEvent("tab_switch_pvp").AddParam("Tab_name", tabName);

    /// <summary>
    /// The prizes pass through the same helper as those of the daily chest, which keeps the two
    /// Prizes fields in one format.
    /// </summary>
    public AnalyticsEvent EndSeason(IEnumerable<RewardItem> prizes, string type) =>
        CreateEvent("end_season").AddParam("Prizes", RewardsFieldsHelper.PrepareRewardsMap(prizes))
            .AddParam("Type", type);

    public AnalyticsEvent DailyChestRewardClaimed(IEnumerable<RewardItem> prizes, string tier) =>
        CreateEvent("daily_chest_pvp").AddParam("Prizes", RewardsFieldsHelper.PrepareRewardsMap(prizes)).AddParam("Tier", tier);

    /// <summary>
    /// Tutorial ends here after working out step and number from a state; a direct caller supplies
    /// both itself.
    /// </summary>
    public AnalyticsEvent TutorialPvp(string action, string step, int number) =>
        CreateEvent("tutorial_pvp").AddParam("Action", action).AddParam("Step", step).AddParam("Number", number);

    /// <summary>
    /// Takes a plain Enum because the states come from three enum types, one for each lesson. The
    /// compiler therefore accepts any enum, and one that TutorialStateName does not list is sent
    /// with the step "undefined".
    /// </summary>
    public AnalyticsEvent TutorialView(Enum tutorialState) => Tutorial("View", tutorialState);

    /// <summary>
    /// Differs from TutorialView only in the action word, so a view and a click on one state carry
    /// the same Step and Number.
    /// </summary>
    public AnalyticsEvent TutorialClick(Enum tutorialState) => Tutorial("Click", tutorialState);

    public AnalyticsEvent NewLeague(int previousLeague, int currentLeague) =>
        CreateEvent("new_league").AddParam("Previous_league", previousLeague).AddParam("Current_league", currentLeague);

    /// <summary>Of the three lessons that the arena gives.</summary>
    public static string TutorialStateName(Enum tutorialState) => tutorialState switch
    {
        PvpMainPanelTutorialState.DEFENSE => "tab_defense",
        PvpMainPanelTutorialState.HISTORY => "tab_history",
        PvpMainPanelTutorialState.RANKING => "tab_ranking",
        PvpMainPanelTutorialState.LEAGUES => "tab_leagues",
        PvpMainPanelTutorialState.INFO => "tab_tutorial_end",
        PvpMainPanelTutorialState.FINISHED => "tab_tutorial_end_tokens",
        PvpBattleTabTutorialState.INTRO => "tutorial_pvp_start",
        PvpBattleTabTutorialState.RANK => "current_rank",
        PvpBattleTabTutorialState.POINTS => "triumph_points",
        PvpBattleTabTutorialState.POINTS_INCREASE => "gain_triumph_points",
        PvpBattleTabTutorialState.CURRENCY => "battle_costs",
        PvpBattleTabTutorialState.FIGHT => "select_enemy",
        PvpCrystaliumTabTutorialState.INTRO => "crystalium_tutorial_start",
        PvpCrystaliumTabTutorialState.CURRENCY => "crystalium_medals",
        PvpCrystaliumTabTutorialState.STATS => "crystalium_select_stats",
        PvpCrystaliumTabTutorialState.COLOR => "crystalium_color",
        PvpCrystaliumTabTutorialState.RESPEC => "crystalium_orbs",
        PvpCrystaliumTabTutorialState.INFO => "crystalium_info",
        PvpCrystaliumTabTutorialState.FINISHED => "crystalium_tutorial_end",
        _ => "undefined",
    };

    /// <summary>
    /// Sends the state twice, as a name and as its numeric value: PvpBattleTabTutorialState.RANK
    /// gives the step "current_rank" plus that member's number. The number belongs to its own enum,
    /// so read it together with the step. For a state without a name it still tells which member
    /// was meant. A new state needs a line in TutorialStateName, and reordering an enum without
    /// explicit values shifts the numbers.
    /// </summary>
    AnalyticsEvent Tutorial(string action, Enum tutorialState) =>
        TutorialPvp(action, TutorialStateName(tutorialState), Convert.ToInt32(tutorialState, CultureInfo.InvariantCulture));

    /// <summary>Red.</summary>
    static string ColorText(TileColor color) => CultureInfo.InvariantCulture.TextInfo.ToTitleCase($"{color}".ToLowerInvariant());
}
