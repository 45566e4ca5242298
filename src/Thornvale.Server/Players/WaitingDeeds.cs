using System.Collections.Concurrent;
using Microsoft.Data.Sqlite;
using Thornvale.Core.Model.Json;
using Thornvale.Server.Storage;

namespace Thornvale.Server.Players;

/// <summary>
/// What players have done to others who do not have it yet. It is stored with what it cost the doer, and deleted with what the receiver gets, so that it happens
/// once, whenever the server ends.
/// </summary>
public sealed class WaitingDeeds(Database database)
{
    /// <summary>The newest deed by its receiver, so that nobody else has to look into the table.</summary>
    readonly ConcurrentDictionary<int, long> _newest = new(database.Read(connection =>
        connection.List(row => KeyValuePair.Create(row.GetInt32(0), row.GetInt64(1)), "SELECT player, max(id) FROM deed GROUP BY player")));

    public long NewestFor(int player) => _newest.GetValueOrDefault(player);

    /// <summary>Call it inside a write.</summary>
    public void Add(SqliteConnection connection, int receiver, object what)
    {
        connection.Run("INSERT INTO deed (player, name, json) VALUES (@0, @1, @2)", receiver, StoredAsAttribute.NameOf(what.GetType()), ModelJson.Write(what));
        _newest[receiver] = connection.Value<long>("SELECT last_insert_rowid()");
    }

    /// <summary>Those of one kind, to look at.</summary>
    public List<T> For<T>(int player) where T : class =>
        [.. For(player).Where(deed => deed.Name == StoredAsAttribute.NameOf(typeof(T))).Select(deed => ModelJson.Read<T>(deed.Json)!)];

    /// <summary>In the order in which they were done.</summary>
    public List<(long Id, string Name, string Json)> For(int player) => database.Read(connection =>
        connection.List(row => (row.GetInt64(0), row.GetString(1), row.GetString(2)), "SELECT id, name, json FROM deed WHERE player = @0 ORDER BY id", player));
}
