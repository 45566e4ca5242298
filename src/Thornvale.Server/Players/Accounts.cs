using System.Security.Cryptography;
using Microsoft.Data.Sqlite;
using Thornvale.Server.Guilds;
using Thornvale.Server.Referrals;
using Thornvale.Server.Storage;

namespace Thornvale.Server.Players;

/// <summary>
/// Who plays: installations, linked logins, and the sessions under which players connect. The installation that made a player stands
/// with him, those that came to him later are among his logins.
/// </summary>
public sealed class Accounts(Database database, PlayerStore players, NewPlayer newPlayer, Transactions transactions, GuildBook guilds)
{
    const string Installation = "installation";

    /// <summary>A signed-in player and his fresh session.</summary>
    public sealed record SignedIn(int PlayerId, string SessionId, string Country, string[] LoginMethods);

    /// <summary>An installation that nobody knows yet makes a new player.</summary>
    public Task<SignedIn> SignIn(string installation) => database.Write(connection =>
    {
        var player = Find(connection, installation) ?? Create(connection, installation);
        return OpenSession(connection, player);
    });

    /// <summary>
    /// Ties an identity of a sign-in service to the installation's player. An identity that has a player already brings that one to this
    /// installation, unless the installation has another player of its own: then nothing changes, and nothing is returned.
    /// </summary>
    /// <param name="playing">The player who asks while he plays: his session goes on.</param>
    public Task<SignedIn?> Link(string installation, string method, string identity, int? playing = null) => database.Write(connection =>
    {
        var own = Find(connection, installation);
        var linked = connection.Value<int?>("SELECT player FROM login WHERE method = @0 AND identity = @1", method, identity);
        if (own != null && linked != null && own != linked) return null;
        var player = linked ?? own ?? Create(connection, installation);
        connection.Run("INSERT OR IGNORE INTO login (method, identity, player) VALUES (@0, @1, @2)", method, identity, player);
        if (own == null && linked != null)
            connection.Run("INSERT INTO login (method, identity, player) VALUES (@0, @1, @2)", Installation, installation, player);
        return player == playing ? Describe(connection, player) : OpenSession(connection, player);
    });

    public Task<SignedIn> Unlink(int player, string method) => database.Write(connection =>
    {
        connection.Run("DELETE FROM login WHERE method = @0 AND player = @1", method, player);
        return Describe(connection, player);
    });

    public async Task Delete(int player)
    {
        var referrer = players.Look(player)?.Referrals.ReferrerId ?? 0;
        await transactions.Share(what =>
        {
            guilds.Forget(what, player);
            if (referrer > 0) what.Do(referrer, new LostFriend(player));
        });
        await database.Write(connection =>
        {
            connection.Run("DELETE FROM answer WHERE session IN (SELECT id FROM session WHERE player = @0)", player);
            foreach (var table in (string[])["session", "login", "part", "deed", "standing", "score"])
                connection.Run($"DELETE FROM {table} WHERE player = @0", player);
            connection.Run("DELETE FROM player WHERE id = @0", player);
        });
        await players.Leave(player); // a connection may still be open, and finds nobody from now on
    }

    public int? PlayerOf(string installation) => database.Read(connection => Find(connection, installation));

    public bool OwnsSession(int player, string session) =>
        database.Read(connection => connection.Value<int?>("SELECT player FROM session WHERE id = @0", session)) == player;

    static int? Find(SqliteConnection connection, string installation) =>
        connection.Value<int?>("SELECT id FROM player WHERE installation = @0 UNION SELECT player FROM login WHERE method = @1 AND identity = @0",
            installation, Installation);

    int Create(SqliteConnection connection, string installation)
    {
        connection.Run("INSERT INTO player (installation) VALUES (@0)", installation);
        var player = connection.Value<int>("SELECT last_insert_rowid()");
        PlayerStore.Save(connection, player, newPlayer.Create(player));
        return player;
    }

    /// <summary>The old session ends with its answers: requests of it can no longer come.</summary>
    static SignedIn OpenSession(SqliteConnection connection, int player)
    {
        var session = Convert.ToHexStringLower(RandomNumberGenerator.GetBytes(16));
        connection.Run("DELETE FROM answer WHERE session IN (SELECT id FROM session WHERE player = @0)", player);
        connection.Run("DELETE FROM session WHERE player = @0", player);
        connection.Run("INSERT INTO session (id, player) VALUES (@0, @1)", session, player);
        return Describe(connection, player);
    }

    static SignedIn Describe(SqliteConnection connection, int player)
    {
        var session = connection.Value<string>("SELECT id FROM session WHERE player = @0", player) ?? "";
        return new(player, session, connection.Value<string>("SELECT country FROM player WHERE id = @0", player) ?? "",
            [.. connection.List(row => row.GetString(0), "SELECT DISTINCT method FROM login WHERE player = @0 AND method <> @1", player,
                Installation)]);
    }
}
