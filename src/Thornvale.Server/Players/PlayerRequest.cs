using System.Runtime.CompilerServices;
using Microsoft.Data.Sqlite;
using Thornvale.Core.Model.Config;
using Thornvale.Core.Model.State;

namespace Thornvale.Server.Players;

/// <summary>What a route works with: the player's state, the time, and a note of what the route changes.</summary>
public sealed class PlayerRequest(Player player, GameConfig config, long now)
{
    readonly HashSet<string> _changed = [], _sent = [];
    readonly List<Action<SqliteConnection>> _also = [];

    public int PlayerId => player.Id;
    /// <summary>To read only. What is to change is asked for with <see cref="Change{T}"/>.</summary>
    public Gamestate State => player.State;
    public GameConfig Config => config;
    /// <summary>Unix seconds.</summary>
    public long Now => now;

    /// <summary>The parts that will be stored, and sent to the player.</summary>
    public IReadOnlyCollection<string> Changed => _changed;
    /// <summary>All parts that the reply carries.</summary>
    public IReadOnlyCollection<string> Sent => _sent;

    /// <summary>A part of the state that the route changes: <c>request.Change(s => s.Commander).Level++</c>.</summary>
    public T Change<T>(Func<Gamestate, T> part, [CallerArgumentExpression(nameof(part))] string name = "")
    {
        Change(NameOf(name));
        return part(player.State);
    }

    /// <summary>For a part that is a plain value and is replaced.</summary>
    public void Change(string name)
    {
        _changed.Add(name);
        _sent.Add(name);
    }

    /// <summary>Stores something outside the player's state together with it.</summary>
    public void Also(Action<SqliteConnection> write) => _also.Add(write);

    /// <summary>Whether there is anything to store.</summary>
    public bool Acts => _changed.Count + _also.Count > 0;
    public IEnumerable<Action<SqliteConnection>> OtherWrites => _also;

    /// <summary>The reply carries the whole state, changed or not.</summary>
    public void SendAll() => _sent.UnionWith(Player.Parts.Keys);

    /// <summary>"s => s.Commander" names the commander.</summary>
    static string NameOf(string expression)
    {
        var name = expression[(expression.IndexOf('.') + 1)..].Trim();
        return Player.Parts.ContainsKey(name) ? name : throw new ArgumentException($"\"{expression}\" must name one part of the state.");
    }
}
