using System.Reflection;
using Newtonsoft.Json;
using Thornvale.Core.Model;
using Thornvale.Core.Model.Json;

namespace Thornvale.Server.Players;

/// <summary>A player whose state is in memory. Only the holder of <see cref="Lock"/> may touch it.</summary>
public sealed class Player(int id, Gamestate state, PlayerMemory memory)
{
    public int Id => id;
    public Gamestate State => state;
    public PlayerMemory Memory => memory;
    public SemaphoreSlim Lock { get; } = new(1, 1);

    /// <summary>How many replies have carried a part of the state.</summary>
    public int Updates { get; set; }

    /// <summary>What has changed since the last reply that could tell it.</summary>
    public HashSet<PartChange> Unsent { get; init; } = [];

    /// <summary>The highest request of a session whose answer is stored. Later ones need no look into the stored answers.</summary>
    public (string Session, int Request) Newest { get; set; }

    /// <summary>The parts of the state that are stored and sent, by name.</summary>
    public static IReadOnlyDictionary<string, PropertyInfo> Parts { get; } = typeof(Gamestate).GetProperties()
        .Where(part => part.Name is not nameof(Gamestate.DirtableData)).ToDictionary(part => part.Name);

    /// <summary>Under which the part stands in the JSON of the whole state.</summary>
    public static string JsonNameOf(string part) => Parts[part].GetCustomAttribute<JsonPropertyAttribute>()?.PropertyName ?? part;

    public string Write(string part) => ModelJson.Write(Parts[part].GetValue(state));

    /// <summary>A part with no more than was changed of it.</summary>
    /// <param name="keys">Those of items; none among them stands for the whole part.</param>
    public string Write(string part, IEnumerable<object?> keys) => keys.Contains(null) ? Write(part) : Collection(part).Write(keys!);

    public object? FindItem(string part, object key) => Collection(part).FindItem(key);

    IItemCollection Collection(string part) => (IItemCollection)Parts[part].GetValue(state)!;
}

/// <summary>What has changed: a part of the state, or one item of a collection.</summary>
public readonly record struct PartChange(string Part, object? Key = null);
