using Thornvale.Core.Model.Json;

namespace Thornvale.Server.Players;

/// <summary>
/// What the server remembers of a player and never sends. Each feature has a class of its own for it, which is stored under its name.
/// </summary>
/// <param name="stored">The JSON of each class by its name.</param>
public sealed class PlayerMemory(IReadOnlyDictionary<string, string> stored)
{
    readonly Dictionary<string, object> _read = [];

    /// <summary>An empty one for a player of whom nothing is remembered yet.</summary>
    public T Get<T>() where T : class, new()
    {
        var name = typeof(T).Name;
        if (!_read.TryGetValue(name, out var value))
            _read[name] = value = stored.TryGetValue(name, out var json) ? ModelJson.Read<T>(json) ?? new() : new T();
        return (T)value;
    }

    public string Write(string name) => ModelJson.Write(_read[name]);
}
