using System.Collections.Concurrent;
using Microsoft.Data.Sqlite;
using Thornvale.Core.Model.Json;
using Thornvale.Core.Model.State;
using Thornvale.Server.Routes;
using Thornvale.Server.Storage;

namespace Thornvale.Server.Players;

/// <summary>Every player's state: stored by parts, and kept in memory while he plays.</summary>
public sealed class PlayerStore(Database database)
{
    readonly ConcurrentDictionary<int, Lazy<Player>> _players = [];

    /// <summary>Waits until the player is free and holds him: release his lock when done.</summary>
    public async Task<Player> Take(int id)
    {
        while (true)
        {
            var player = Get(id);
            await player.Lock.WaitAsync();
            if (ReferenceEquals(player, Get(id))) return player;
            player.Lock.Release(); // let go meanwhile
        }
    }

    // A failed load is tried again by the next request.
    Player Get(int id) => _players.GetOrAdd(id, key => new(() => Load(key), LazyThreadSafetyMode.PublicationOnly)).Value;

    /// <summary>The next request reads him anew, since what was changed in memory was not stored. Only for the holder of his lock.</summary>
    public void Forget(Player player) => _players.TryRemove(player.Id, out _);

    /// <summary>Nobody plays him any more. A request that is under way ends first: whoever came back meanwhile would read him without it.</summary>
    public async Task Leave(int id)
    {
        if (!_players.TryGetValue(id, out var loaded) || !loaded.IsValueCreated) return;
        await loaded.Value.Lock.WaitAsync();
        _players.TryRemove(new(id, loaded));
        loaded.Value.Lock.Release();
    }

    /// <summary>Stores parts of a state; call it inside a write.</summary>
    public static void Save(SqliteConnection connection, int player, IEnumerable<KeyValuePair<string, string>> parts)
    {
        foreach (var (name, json) in parts)
            connection.Run("INSERT INTO part (player, name, json) VALUES (@0, @1, @2) ON CONFLICT DO UPDATE SET json = excluded.json", player, name, json);
    }

    Player Load(int id)
    {
        var parts = database.Read(connection =>
            connection.List(row => (Name: row.GetString(0), Json: row.GetString(1)), "SELECT name, json FROM part WHERE player = @0", id));
        if (parts.Count == 0) throw new RequestRefused(ServerError.NOT_FOUND, "This account was deleted.");
        var state = new Gamestate();
        ModelJson.Populate($"{{{string.Join(',', parts.Where(part => Player.Parts.ContainsKey(part.Name)).Select(part => $"\"{part.Name}\":{part.Json}"))}}}",
            state);
        return new(id, state);
    }
}
