using System.Collections.Concurrent;
using System.Globalization;
using Microsoft.Data.Sqlite;
using Newtonsoft.Json;
using Thornvale.Core.Model.Json;
using Thornvale.Server.Company;
using Thornvale.Server.Storage;

namespace Thornvale.Server.Players;

/// <summary>Every player's state: stored by parts, and kept in memory while he plays.</summary>
public sealed class PlayerStore(Database database, ComputedPlayers company)
{
    const string MemoryPrefix = "memory.";

    /// <summary>The rows of one part: its own, and those of its items.</summary>
    const string OfPart = "player = @0 AND (name = @1 OR name >= @1 || '/' AND name < @1 || '0')";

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

    /// <summary>Another player's state as it was stored last, to look at; nothing when there is no such player.</summary>
    /// <param name="part">The only one that is needed. Of a player who has come far, reading all of them takes several times as long.</param>
    public Gamestate? Look(int id, string? part = null)
    {
        if (ComputedPlayers.Has(id)) return company.Find(id)?.State;
        var stored = Read(id, part);
        return stored.Count == 0 ? null : Load(id, stored).State;
    }

    /// <summary>What the server remembers of another player, as it was stored last.</summary>
    public T Recall<T>(int id) where T : class, new() => database.Read(connection =>
        connection.Value<string>("SELECT json FROM part WHERE player = @0 AND name = @1", id, NameOf(typeof(T)))) is { } json
            ? ModelJson.Read<T>(json) ?? new() : new();

    Player Get(int id) => _players.GetOrAdd(id, key => Loading(key, before: null)).Value;

    // A failed load is tried again by the next request.
    Lazy<Player> Loading(int id, Player? before) => new(() => Load(id, before), LazyThreadSafetyMode.PublicationOnly);

    /// <summary>
    /// The next request reads him anew, since what was changed in memory was not stored. What he has still to hear of is not forgotten.
    /// Only for the holder of his lock.
    /// </summary>
    public void Forget(Player player) => _players[player.Id] = Loading(player.Id, player);

    /// <summary>Nobody plays him any more. A request that is under way ends first: whoever came back meanwhile would read him without it.</summary>
    /// <param name="isBack">Then he stays, with what his client knows of him and what it has still to hear.</param>
    public async Task Leave(int id, Func<int, bool>? isBack = null)
    {
        if (!_players.TryGetValue(id, out var loaded)) return;
        var player = loaded.IsValueCreated ? loaded.Value : null;
        if (player != null) await player.Lock.WaitAsync();
        if (isBack?.Invoke(id) != true) _players.TryRemove(new(id, loaded));
        player?.Lock.Release();
    }

    /// <summary>
    /// What a change writes: a part under its name, and after that "HeroCollection/" for the collection without items and "HeroCollection/7" for
    /// one of them. No JSON stands for an item that is gone.
    /// </summary>
    public static List<KeyValuePair<string, string?>> Rows(Player player, IReadOnlyCollection<PartChange> changes, IEnumerable<Type> memories)
    {
        var rows = new List<KeyValuePair<string, string?>>();
        foreach (var part in changes.GroupBy(change => change.Part, change => change.Key))
        {
            if (part.Contains(null))
            {
                rows.Add(new(part.Key, player.Write(part.Key)));
                continue;
            }
            rows.Add(new($"{part.Key}/", player.Write(part.Key, [])));
            foreach (var key in part)
                rows.Add(new($"{part.Key}/{Convert.ToString(key, CultureInfo.InvariantCulture)}",
                    player.FindItem(part.Key, key!) is { } item ? ModelJson.Write(item) : null));
        }
        rows.AddRange(memories.Select(type => new KeyValuePair<string, string?>(NameOf(type), player.Memory.Write(type))));
        return rows;
    }

    static string NameOf(Type memory) => MemoryPrefix + StoredAsAttribute.NameOf(memory);

    /// <summary>Stores rows of a player; call it inside a write.</summary>
    public static void Save(SqliteConnection connection, int player, IEnumerable<KeyValuePair<string, string?>> rows)
    {
        foreach (var (name, json) in rows)
        {
            // A whole part replaces what was stored of its items.
            if (json == null || !name.Contains('/'))
                connection.Run($"DELETE FROM part WHERE {OfPart}", player, name);
            if (json != null)
                connection.Run("INSERT INTO part (player, name, json) VALUES (@0, @1, @2) ON CONFLICT DO UPDATE SET json = excluded.json", player, name, json);
        }
    }

    List<(string Name, string Json)> Read(int id, string? part = null) => database.Read(connection =>
        connection.List(row => (row.GetString(0), row.GetString(1)),
            $"SELECT name, json FROM part WHERE {(part == null ? "player = @0" : OfPart)} ORDER BY name", id, part));

    Player Load(int id, Player? before)
    {
        var rows = Read(id);
        return rows.Count > 0 ? Load(id, rows, before) : throw new RequestRefused(ServerError.NOT_FOUND, "This account was deleted.");
    }

    static Player Load(int id, List<(string Name, string Json)> rows, Player? before = null)
    {
        var memories = rows.Where(row => row.Name.StartsWith(MemoryPrefix, StringComparison.Ordinal))
            .ToDictionary(row => row.Name[MemoryPrefix.Length..], row => row.Json);
        var state = new Gamestate();
        // The rows of a collection come in an order in which each merges over those before it.
        ModelJson.Populate($"{{{string.Join(',', rows.Select(Merge).OfType<string>())}}}", state);
        return new(id, state, new(memories)) { Unsent = before?.Unsent ?? [], Updates = before?.Updates ?? 0 };
    }

    static string? Merge((string Name, string Json) row)
    {
        var end = row.Name.IndexOf('/');
        var part = end < 0 ? row.Name : row.Name[..end];
        if (!Player.Parts.ContainsKey(part)) return null;
        var name = Player.JsonNameOf(part);
        return end < 0 || end == row.Name.Length - 1
            ? $"\"{name}\":{row.Json}"
            : $"\"{name}\":{{\"Items\":{{{JsonConvert.ToString(row.Name[(end + 1)..])}:{row.Json}}}}}";
    }
}
