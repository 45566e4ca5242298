namespace Thornvale.Client.Analytics;

/// <summary>Timed tournaments.</summary>
public sealed class TournamentEvents(AnalyticsContext context) : EventBase(context, EventCategories.TOURNAMENT)
{
    public static class TournamentAction
    {
        public const string CLICK = "CLICK", VIEW = "VIEW", CLAIM = "Claim";
    }

    public AnalyticsEvent TournamentOpenEvent(string action, int rank, int points, string id, long timeLeft) =>
        CreateEvent("tournament_open").AddParam("Action", action)
            .AddParam("Player_rank", $"{rank}_{points}").AddParam("Id", id).AddParam("Time_left", timeLeft);

    public AnalyticsEvent TournamentClaimEvent(IEnumerable<StandingEntry> standings, string id, IEnumerable<GameItem> prizes) =>
        CreateEvent("tournament_end").AddParam("Action", TournamentAction.CLAIM).AddParam("Standings", PrepareStandings(standings)).AddParam("Id", id)
            .AddParam("Prizes", RewardsFieldsHelper.PrepareRewardsMap(prizes));

    /// <summary>The last score of a user counts.</summary>
    public static OrderedDictionary<int, int> PrepareStandings(IEnumerable<StandingEntry> standingEntries)
    {
        var standings = new OrderedDictionary<int, int>();
        foreach (var entry in standingEntries) standings[entry.UserId] = entry.Score;
        return standings;
    }
}
