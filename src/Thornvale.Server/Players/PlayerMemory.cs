using Thornvale.Core.Model.Json;

namespace Thornvale.Server.Players;

/// <summary>
/// What the server remembers of a player and never sends. Each feature has a class of its own for it, marked with <see cref="StoredAsAttribute"/>.
/// </summary>
/// <param name="stored">The JSON of each class by the name under which it is stored.</param>
public sealed class PlayerMemory(IReadOnlyDictionary<string, string> stored)
{
    readonly Dictionary<Type, object> _read = [];

    /// <summary>An empty one for a player of whom nothing is remembered yet.</summary>
    public T Get<T>() where T : class, new()
    {
        if (!_read.TryGetValue(typeof(T), out var value))
            _read[typeof(T)] = value = stored.TryGetValue(StoredAsAttribute.NameOf(typeof(T)), out var json) ? ModelJson.Read<T>(json) ?? new() : new T();
        return (T)value;
    }

    public string Write(Type type) => ModelJson.Write(_read[type]);
}
