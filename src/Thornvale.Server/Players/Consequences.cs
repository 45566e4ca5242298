using Microsoft.Data.Sqlite;
using Thornvale.Core.Net.Messages;

namespace Thornvale.Server.Players;

/// <summary>What follows when something happens: it is stored together, and then those hear of it whom it concerns.</summary>
/// <param name="now">Unix seconds.</param>
public class Consequences(long now)
{
    readonly List<Action<SqliteConnection>> _also = [];
    readonly List<Push> _pushes = [];
    readonly List<(int Receiver, object What)> _deeds = [];
    readonly List<Action<Consequences>> _later = [];

    /// <summary>Unix seconds.</summary>
    public long Now => now;

    /// <summary>Stores something outside the player's state together with it.</summary>
    public void Also(Action<SqliteConnection> write) => _also.Add(write);
    public IReadOnlyCollection<Action<SqliteConnection>> OtherWrites => _also;

    /// <summary>
    /// Tells somebody something that he did not ask for, by a message of the client. It leaves when all is stored, and before the reply. Who is away never
    /// hears it. The player himself also gets what has changed of his state, if the message has a place for it.
    /// </summary>
    public void Tell<TMessage>(int playerId, object? response = null) where TMessage : IKivMessage, new() => _pushes.Add(Push.Of<TMessage>(playerId, response));
    public IReadOnlyCollection<Push> Pushes => _pushes;

    /// <summary>
    /// Does something to another player, whose state is not ours to change: a <see cref="Deed{T}"/> does it, at once if he is online, or else when he comes. It
    /// happens once if this request is stored, and otherwise never. Make sure that he exists.
    /// </summary>
    public void Do(int receiver, object what) => _deeds.Add((receiver, what));
    public IReadOnlyCollection<(int Receiver, object What)> Deeds => _deeds;

    /// <summary>
    /// Does something to what players share, as soon as all is stored and nobody is held any more. For small talk: a server that ends just then forgets it.
    /// </summary>
    public void Later(Action<Consequences> share) => _later.Add(share);
    public IReadOnlyCollection<Action<Consequences>> SharedLater => _later;
}
