using Thornvale.Core.Model.Json;
using Thornvale.Server.Storage;

namespace Thornvale.Server.Players;

/// <summary>
/// What several players share: a record for each guild, war or channel, by its class and id. Each is kept in memory, stored together with what the request changes
/// of the player, and forgotten after a refusal. There is one lock for all of it, which is awaited after the player's; only its holder may come here.
/// </summary>
public sealed class SharedStore(Database database)
{
    readonly SemaphoreSlim _lock = new(1, 1);
    readonly Dictionary<(Type Kind, string Id), object> _records = [];
    readonly HashSet<Type> _known = [];

    /// <summary>What has been handed out since the lock was taken, and so may have changed.</summary>
    readonly HashSet<(Type Kind, string Id)> _touched = [];

    internal async Task<T> Hold<T>(Func<Task<T>> act)
    {
        await _lock.WaitAsync();
        try { return await act(); }
        catch
        {
            foreach (var record in _touched)
            {
                _records.Remove(record);
                _known.Remove(record.Kind);
            }
            throw;
        }
        finally
        {
            _touched.Clear();
            _lock.Release();
        }
    }

    /// <summary>Null when there is none. Who changes it saves it afterwards.</summary>
    public T? Find<T>(string id) where T : class
    {
        Load<T>();
        _touched.Add((typeof(T), id));
        return _records.GetValueOrDefault((typeof(T), id)) as T;
    }

    /// <summary>To look at only. Meanwhile other records may be loaded or saved.</summary>
    public IReadOnlyList<T> All<T>() where T : class
    {
        Load<T>();
        return [.. _records.Values.OfType<T>()];
    }

    /// <inheritdoc cref="All{T}"/>
    public IReadOnlyList<(string Id, T Record)> Entries<T>() where T : class
    {
        Load<T>();
        return [.. _records.Where(entry => entry.Key.Kind == typeof(T)).Select(entry => (entry.Key.Id, (T)entry.Value))];
    }

    public void Save<T>(Consequences what, string id, T record) where T : class
    {
        _touched.Add((typeof(T), id));
        _records[(typeof(T), id)] = record;
        var (kind, json) = (StoredAsAttribute.NameOf(typeof(T)), ModelJson.Write(record));
        what.Also(connection => connection.Run(
            "INSERT INTO shared (kind, id, json) VALUES (@0, @1, @2) ON CONFLICT DO UPDATE SET json = excluded.json", kind, id, json));
    }

    public void Remove<T>(Consequences what, string id) where T : class
    {
        _touched.Add((typeof(T), id));
        _records.Remove((typeof(T), id));
        what.Also(connection => connection.Run("DELETE FROM shared WHERE kind = @0 AND id = @1", StoredAsAttribute.NameOf(typeof(T)), id));
    }

    /// <summary>Those that are in memory already stay as they are.</summary>
    void Load<T>() where T : class
    {
        if (!_known.Add(typeof(T))) return;
        var stored = database.Read(connection =>
            connection.List(row => (row.GetString(0), row.GetString(1)), "SELECT id, json FROM shared WHERE kind = @0", StoredAsAttribute.NameOf(typeof(T))));
        foreach (var (id, json) in stored)
            _records.TryAdd((typeof(T), id), ModelJson.Read<T>(json)!);
    }
}
