using System.Reflection;
using Thornvale.Core.Model.Json;
using Thornvale.Core.Model.State;

namespace Thornvale.Server.Players;

/// <summary>A player whose state is in memory. Only the holder of <see cref="Lock"/> may touch it.</summary>
public sealed class Player(int id, Gamestate state)
{
    public int Id => id;
    public Gamestate State => state;
    public SemaphoreSlim Lock { get; } = new(1, 1);

    /// <summary>How many replies have carried a part of the state.</summary>
    public int Updates { get; set; }

    /// <summary>The highest request of a session whose answer is stored. Later ones need no look into the stored answers.</summary>
    public (string Session, int Request) Newest { get; set; }

    /// <summary>The parts of the state that are stored and sent, by name.</summary>
    public static IReadOnlyDictionary<string, PropertyInfo> Parts { get; } = typeof(Gamestate).GetProperties()
        .Where(part => part.Name is not nameof(Gamestate.DirtableData)).ToDictionary(part => part.Name);

    public string WritePart(string name) => ModelJson.Write(Parts[name].GetValue(state));
}
