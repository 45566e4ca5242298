using Thornvale.Server.Storage;

namespace Thornvale.Server.Days;

/// <summary>The best results of those who take part in a tournament. They are all people.</summary>
public sealed class Tournaments(Database database)
{
    /// <summary>Two would only ever meet each other.</summary>
    const int LeastPeople = 3;
    const int Shown = 100;
    static readonly long Kept = (long)TimeSpan.FromDays(60).TotalSeconds;

    /// <summary>For prizes by place.</summary>
    public bool HasEnoughPeople => database.Read(connection => connection.Value<int>("SELECT COUNT(*) FROM player")) >= LeastPeople;

    /// <summary>Each player's best result counts. Whoever had it first stands above those who have the same.</summary>
    public static void Enter(PlayerRequest player, string tournament, long points) => player.Also(connection =>
    {
        // Each player's own alone: a clock that is ahead would take those of all others.
        connection.Run("DELETE FROM score WHERE player = @0 AND time < @1", player.PlayerId, player.Now - Kept);
        connection.Run("""
            INSERT INTO score (tournament, player, name, points, time) VALUES (@0, @1, @2, @3, @4)
            ON CONFLICT DO UPDATE SET name = excluded.name, points = excluded.points, time = excluded.time WHERE excluded.points > points
            """, tournament, player.PlayerId, player.State.Commander.Nick, Math.Min(points, int.MaxValue), player.Now);
    });

    public CompetitionRanking Rank(string tournament, int playerId, long now)
    {
        var all = database.Read(connection => connection.List(
            row => new StandingEntry { UserId = row.GetInt32(0), Username = row.GetString(1), Score = row.GetInt32(2) },
            "SELECT player, name, points FROM score WHERE tournament = @0 ORDER BY points DESC, time, player", tournament));
        var place = all.FindIndex(entry => entry.UserId == playerId);
        return new() { Standings = [.. all.Take(Shown)], OurRank = place + 1, OurScore = place < 0 ? 0 : all[place].Score, LastRefreshTimestamp = now };
    }
}
