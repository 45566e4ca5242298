namespace Thornvale.Core.Model.Config;

/// <summary>The points between which a league lies; a maximum of -1 means that it has no upper end.</summary>
public record struct LeaguePointsRange(int RankingPointsMin, int RankingPointsMax)
{
    /// <summary>The range of a league in a list that starts with the lowest one; (0, 0) for an unknown id.</summary>
    internal static LeaguePointsRange Of<T>(List<T> leagues, string id, Func<T, string> idOf, Func<T, int> pointsOf)
    {
        var index = leagues.FindLastIndex(league => idOf(league) == id);
        if (index < 0)
            return default;
        return new LeaguePointsRange(pointsOf(leagues[index]), index + 1 < leagues.Count ? pointsOf(leagues[index + 1]) - 1 : -1);
    }
}
