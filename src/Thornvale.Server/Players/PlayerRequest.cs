using System.Runtime.CompilerServices;
using Thornvale.Core.Model;
using Thornvale.Server.Quests;

namespace Thornvale.Server.Players;

/// <summary>What a route works with: the player's state, the time, and a note of what the route changes.</summary>
public sealed class PlayerRequest(Player player, GameConfig config, long now) : Consequences(now)
{
    readonly HashSet<PartChange> _changed = [], _sent = [];
    readonly HashSet<Type> _remembered = [];
    readonly List<Feat> _feats = [];

    public int PlayerId => player.Id;
    /// <summary>To read only. What is to change is asked for with <see cref="Change{T}"/>.</summary>
    public Gamestate State => player.State;
    public GameConfig Config => config;

    /// <summary>What will be stored of the state, and sent to the player.</summary>
    public IReadOnlyCollection<PartChange> Changed => _changed;
    /// <summary>All that the reply carries.</summary>
    public IReadOnlyCollection<PartChange> Sent => _sent;
    /// <summary>The memories that will be stored.</summary>
    public IReadOnlyCollection<Type> Remembered => _remembered;

    /// <summary>
    /// A part of the state that the route changes: <c>request.Change(s => s.Commander).Level++</c>. It travels whole; of a collection
    /// change single items.
    /// </summary>
    public T Change<T>(Func<Gamestate, T> part, [CallerArgumentExpression(nameof(part))] string name = "")
    {
        Note(name);
        return part(player.State);
    }

    /// <summary>For a part that is a plain value and is replaced.</summary>
    public void Change(string name) => Note(name);

    /// <summary>
    /// An item that the route changes: <c>request.ChangeItem(s => s.GearCollection, gearId).Level++</c>. A request for an item that the player
    /// does not have is refused.
    /// </summary>
    public TItem ChangeItem<TKey, TItem>(Func<Gamestate, Collection<TKey, TItem>> part, TKey key, [CallerArgumentExpression(nameof(part))] string name = "")
        where TKey : notnull where TItem : class
    {
        var item = part(player.State).GetItem(key) ?? throw new RequestRefused(ServerError.NOT_FOUND, "You don't have this.");
        Note(name, key);
        return item;
    }

    /// <summary>Adds an item, or replaces the one with its key.</summary>
    public void SetItem<TKey, TItem>(Func<Gamestate, Collection<TKey, TItem>> part, TKey key, TItem item,
        [CallerArgumentExpression(nameof(part))] string name = "") where TKey : notnull where TItem : class
    {
        part(player.State).SetItem(key, item);
        Note(name, key);
    }

    /// <summary>Adds an item under an id that the player has never seen, since his client remembers old ones.</summary>
    public TItem AddItem<TItem>(Func<Gamestate, Collection<int, TItem>> part, Func<int, TItem> create, [CallerArgumentExpression(nameof(part))] string name = "")
        where TItem : class
    {
        var last = Remember<LastId>();
        last.Value = part(player.State).Keys.Append(last.Value).Max() + 1;
        var item = create(last.Value);
        SetItem(part, last.Value, item, name);
        return item;
    }

    /// <summary>From the same numbers, for what is no item of a collection.</summary>
    public int NewId() => ++Remember<LastId>().Value;

    public void RemoveItem<TKey, TItem>(Func<Gamestate, Collection<TKey, TItem>> part, TKey key, [CallerArgumentExpression(nameof(part))] string name = "")
        where TKey : notnull where TItem : class
    {
        part(player.State).RemoveItem(key);
        Note(name, key);
    }

    /// <summary>What the server remembers of the player and never sends; to read only.</summary>
    public T Memory<T>() where T : class, new() => player.Memory.Get<T>();

    /// <summary>A memory that the route changes.</summary>
    public T Remember<T>() where T : class, new()
    {
        _remembered.Add(typeof(T));
        return player.Memory.Get<T>();
    }

    /// <summary>
    /// Says what the player has done, so that it counts for his quests: <c>player.Did("spend_resource", 40, "gold")</c>. The words are the types of quests.
    /// </summary>
    /// <param name="to">See <see cref="Feat"/>.</param>
    public void Did(string what, long amount = 1, object? to = null)
    {
        if (amount > 0) _feats.Add(new(what, (int)Math.Min(amount, int.MaxValue), to));
    }
    public IReadOnlyCollection<Feat> Feats => _feats;

    /// <summary>Whether there is anything to store.</summary>
    public bool Acts => _changed.Count + _remembered.Count + OtherWrites.Count + Deeds.Count > 0;

    /// <summary>The reply carries the whole state, changed or not.</summary>
    public void SendAll() => _sent.UnionWith(Player.Parts.Keys.Select(part => new PartChange(part)));

    void Note(string expression, object? key = null)
    {
        var change = new PartChange(NameOf(expression), key);
        _changed.Add(change);
        _sent.Add(change);
    }

    /// <summary>"s => s.Commander" names the commander.</summary>
    static string NameOf(string expression)
    {
        var name = expression[(expression.IndexOf('.') + 1)..].Trim();
        return Player.Parts.ContainsKey(name) ? name : throw new ArgumentException($"\"{expression}\" must name one part of the state.");
    }

    [StoredAs("LastId")]
    sealed class LastId
    {
        public int Value { get; set; }
    }
}
