/*
 * Builds the events of tavern missions, from the start through actions such as a reroll to the
 * end. The nested classes hold texts that fit the autoFill and action parameters, but those are
 * plain strings, so the compiler does not hold a caller to them. Mission name and difficulty go
 * into each event.
 */
namespace Thornvale.Client.Analytics;

/// <summary>Missions of the tavern.</summary>
public sealed class DragonsTavernEvents(AnalyticsContext context) : EventBase(context, EventCategories.DRAGONS)
{
    public static class AutoFill
    {
        public const string YES = "Yes", NO = "No", MIXED = "Mixed";
    }

    public static class Action
    {
        public const string SPEED_UP = "Speed_up", REROLL = "Reroll";
    }

    public AnalyticsEvent TavernMissionStartEvent(string missionName, int difficulty, long missionDuration,
        List<KeyValuePair<string, string>> heroes, string autoFill) =>
        CreateEvent("tavern_mission_start").AddParam("Mission_name", missionName).AddParam("Difficulty", difficulty)
            .AddParam("Mission_time", missionDuration).AddParam("Heroes", heroes).AddParam("Auto_fill", autoFill);

    /// <summary>
    /// Win is the text "0" for an aborted mission and "1" otherwise, not a number. Null rewards
    /// become an empty sequence before the helper maps them.
    /// </summary>
    public AnalyticsEvent TavernMissionEndEvent(string missionName, int difficulty, long missionDuration,
        List<KeyValuePair<string, string>> heroes, bool aborted, IEnumerable<RewardItem>? rewards) =>
        CreateEvent("tavern_mission_end").AddParam("Mission_name", missionName).AddParam("Difficulty", difficulty)
            .AddParam("Mission_time", missionDuration).AddParam("Heroes", heroes).AddParam("Win", aborted ? "0" : "1")
            .AddParam("Rewards", RewardsFieldsHelper.PrepareRewardsMap(rewards ?? []));

    public AnalyticsEvent MissionActionEvent(string missionName, int difficulty, int cost, string action, long timeLeft) =>
        CreateEvent("tavern_mission_actions").AddParam("Mission_name", missionName).AddParam("Difficulty", difficulty).AddParam("Cost", cost)
            .AddParam("Action", action).AddParam("Time_left", timeLeft);
}
