/*
 * Builds the events for teams shared in chat: adding one, acting on it, and starting and ending a
 * fight against it. All four carry Sparringteam_id, which ties a team's events together. Dragons
 * are converted by Dragon before they are added, while hero lists are passed on as pairs.
 */
using Thornvale.Combat.Engine;

namespace Thornvale.Client.Analytics;

/// <summary>Shared teams and the fights against them.</summary>
public sealed class SparringEvents(AnalyticsContext context) : EventBase(context, EventCategories.SPARRING)
{
    /// <summary>
    /// Values for the action of SparringActionEvent, sent unchanged; two of the texts differ in
    /// wording from their constants, so search the data by value.
    /// </summary>
    public static class SparringAction
    {
        public const string VIEW_RESULTS = "View_results", SHARE_RESULTS = "Share_results", RESULTS_NON_AVAILABLE = "Results_notavailable",
            VIEW_TEAM = "View_team", VIEW_TEAM_NON_AVAILABLE = "Fight_notavailable";
    }

    public AnalyticsEvent SparringTeamAddEvent(string sparringTeamId, List<KeyValuePair<string, string>> heroes, DragonData dragon,
        string chatId) =>
        CreateEvent("chat_pvp_add").AddParam("Sparringteam_id", sparringTeamId).AddParam("Heroes", heroes).AddParam("Dragon", Dragon(dragon))
            .AddParam("Chat_id", chatId);

    /// <summary>
    /// A null or empty chat id is sent as "None", with a capital, so the field is filled even
    /// outside a chat.
    /// </summary>
    public AnalyticsEvent SparringActionEvent(string action, string sparringTeamId, string? chatId) =>
        CreateEvent("chat_pvp_actions").AddParam("Action", action).AddParam("Sparringteam_id", sparringTeamId)
            .AddParam("Chat_id", string.IsNullOrEmpty(chatId) ? "None" : chatId);

    /// <summary>
    /// Both sides have the same parameter types, so swapping the player's heroes or dragon with the
    /// enemy's would compile and report the teams reversed.
    /// </summary>
    public AnalyticsEvent SparringBattleStart(string sparringTeamId, List<KeyValuePair<string, string>> heroes, DragonData dragon,
        List<KeyValuePair<string, string>> enemyHeroes, DragonData enemyDragon, string opponentLeagueId, int opponentId) =>
        CreateEvent("chat_pvp_fight_start").AddParam("Sparringteam_id", sparringTeamId).AddParam("Heroes", heroes)
            .AddParam("Dragon", Dragon(dragon)).AddParam("Opponent", enemyHeroes).AddParam("Opponent_team_dragon", Dragon(enemyDragon))
            .AddParam("Opponent_rank", opponentLeagueId).AddParam("Opponent_id", opponentId);

    /// <summary>
    /// Losses nests both sides in one field, as an array of two pairs, "Player" first and "Enemy"
    /// second; the cast gives the collection expression the element type it needs. The heroes are
    /// not repeated here, only the player's dragon. Turns, gems, speed and target selector uses
    /// come from the battlefield's stats, so these must be final when this is called.
    /// </summary>
    public AnalyticsEvent SparringBattleEnd(string sparringTeamId, int win, DragonData dragon, List<KeyValuePair<string, int>> playerLosses,
        List<KeyValuePair<string, int>> enemyLosses,
        BattlefieldStats stats, int opponentId) =>
        CreateEvent("chat_pvp_fight_end").AddParam("Win", win).AddParam("Dragon", Dragon(dragon)).AddParam("Auto_play", stats.Autoplay)
            .AddParam("Turn", stats.TurnsCount)
            .AddParam("Losses", (KeyValuePair<string, List<KeyValuePair<string, int>>>[])[new("Player", playerLosses), new("Enemy", enemyLosses)])
            .AddParam("Power_gem", stats.PowerGems).AddParam("Speed", GameEvents.GetSpeedUp(stats.SpeedUp))
            .AddParam("Viewfinder", stats.TargetSelectorUsesCount).AddParam("Sparringteam_id", sparringTeamId).AddParam("Opponent_id", opponentId);
}
