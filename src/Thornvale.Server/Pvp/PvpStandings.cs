using Microsoft.Data.Sqlite;
using Thornvale.Server.Company;
using Thornvale.Server.Storage;

namespace Thornvale.Server.Pvp;

/// <summary>Who stands where in the arena: people and computed players in one ranking.</summary>
public sealed class PvpStandings(Database database, ComputedPlayers company)
{
    /// <summary>So many computed players tell what a team is worth.</summary>
    const int Samples = 20;

    /// <summary>Stores it together with what the request changes.</summary>
    public static void Enter(PlayerRequest player, int points) => player.Also(connection =>
        connection.Run("INSERT INTO standing (player, points) VALUES (@0, @1) ON CONFLICT DO UPDATE SET points = excluded.points", player.PlayerId, points));

    /// <param name="playerId">Whose own entry does not count: it may still be the old one.</param>
    public int PlaceOf(int playerId, int points) => 1 + company.All.Count(other => other.Points > points && other.Id != playerId)
        + database.Read(connection => connection.Value<int>("SELECT COUNT(*) FROM standing WHERE points > @0 AND player <> @1", points, playerId));

    /// <summary>Ids and points of people, the nearest first.</summary>
    public IReadOnlyList<(int Id, int Points)> PeopleNear(int playerId, int points, int range, int count) => database.Read(connection =>
        connection.List(Read, "SELECT player, points FROM standing WHERE player <> @0 AND ABS(points - @1) <= @2 ORDER BY ABS(points - @1) LIMIT @3",
            playerId, points, range, count));

    /// <summary>Everybody's ids and points, the best first.</summary>
    public IEnumerable<(int Id, int Points)> Best(int count) => company.All.Select(player => (player.Id, player.Points))
        .Concat(database.Read(connection => connection.List(Read, "SELECT player, points FROM standing ORDER BY points DESC LIMIT @0", count)))
        .OrderByDescending(entry => entry.Points).Take(count);

    /// <summary>The points of computed players whose teams have about this power.</summary>
    public int WorthOf(int power)
    {
        var all = company.All;
        if (all.Count < Samples) return 0;
        var weaker = Enumerable.Range(0, Samples).Count(sample => all[sample * (all.Count - 1) / (Samples - 1)].BestTeam.Power <= power);
        return weaker == 0 ? 0 : all[(weaker - 1) * (all.Count - 1) / (Samples - 1)].Points;
    }

    static (int Id, int Points) Read(SqliteDataReader row) => (row.GetInt32(0), row.GetInt32(1));
}
