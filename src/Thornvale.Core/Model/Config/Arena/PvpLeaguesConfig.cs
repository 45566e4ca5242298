namespace Thornvale.Core.Model.Config;

/// <summary>The leagues of the arena, from the lowest up.</summary>
public class PvpLeaguesConfig : List<LeagueConfig>
{
    /// <summary>The league's place in the list; -1 for an unknown one.</summary>
    public int GetLeagueRank(string id) => FindIndex(league => league.Id == id);

    public LeagueConfig? GetForId(string id) => Find(league => league.Id == id);

    public LeagueConfig? GetNextForId(string id) => GetLeagueRank(id) is >= 0 and var rank ? this.ElementAtOrDefault(rank + 1) : null;

    public LeaguePointsRange GetPointsRange(string id) => LeaguePointsRange.Of(this, id, league => league.Id, league => league.Requirements.RankingPoints);

    /// <summary>The highest league for which both the points and the place suffice.</summary>
    public LeagueConfig? GetLeague(int points, int place) => FindLast(league =>
        league.Requirements.RankingPoints <= points && (league.Requirements.RankingPlace == 0 || league.Requirements.RankingPlace >= place));
}

public class LeagueConfig
{
    public string Id { get; set; } = "";
    public LeagueRequirements Requirements { get; set; } = new();
    public List<RewardItem> RewardsPerBattle { get; set; } = [];
}

public class LeagueRequirements
{
    public int RankingPoints { get; set; }

    /// <summary>The worst place that still qualifies; 0 when any does.</summary>
    public int RankingPlace { get; set; }
}
