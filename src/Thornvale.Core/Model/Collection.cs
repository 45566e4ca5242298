using System.Runtime.Serialization;
using Thornvale.Core.Shared;

namespace Thornvale.Core.Model;

/// <summary>A collection for whoever stores and sends its items one by one, whatever their type.</summary>
public interface IItemCollection
{
    object? FindItem(object key);

    /// <summary>The collection as JSON with only these of its items. Merged into a copy it brings that one up to date.</summary>
    string Write(IEnumerable<object> keys);
}

/// <summary>
/// An ordered part of the player's state. The server sends its keys and its items apart: the keys say what exists and in which order,
/// and the items may hold more than that. A merge replaces the keys whole and the items one by one.
/// </summary>
[JsonObject(MemberSerialization.OptOut)]
public abstract class Collection<TKey, TItem> : IItemCollection where TKey : notnull where TItem : class
{
    readonly Dictionary<TKey, TItem> _items = [];
    readonly HashSet<TKey> _existing = [];
    TKey[] _keys = [];

    // What a reply brings takes effect at its end, so that a reply that breaks off leaves the collection whole.
    TKey[]? _newKeys;
    Dictionary<TKey, TItem?>? _newItems;

    // What is being written, when that is not all.
    Dictionary<TKey, TItem?>? _writtenItems;

    [JsonIgnore]
    public TKey[] Keys
    {
        get => _keys;
        set
        {
            _keys = value;
            _existing.Clear();
            _existing.UnionWith(value);
        }
    }

    /// <summary>The collection's name in the crash log.</summary>
    [JsonIgnore]
    public virtual string CollectionId => GetType().Name;

    /// <summary>The items in the order of the keys. Keys without an item are left out and reported.</summary>
    [JsonIgnore]
    public List<TItem> AllItems => [.. AllItemsEnumerable];

    [JsonIgnore]
    public IEnumerable<TItem> AllItemsEnumerable
    {
        get
        {
            if (_keys.Any(key => !_items.ContainsKey(key)))
                ReportMissingItems();
            return _keys.Select(key => _items.GetValueOrDefault(key)).OfType<TItem>();
        }
    }

    [JsonProperty("Keys")]
    TKey[]? JsonKeys { get => _keys; set => _newKeys = value; }

    [JsonProperty("Items"), Replaced]
    Dictionary<TKey, TItem?>? JsonItems { get => _writtenItems ?? Existing(_items.Keys); set => _newItems = value; }

    public TItem? GetItem(TKey key) => ContainsKey(key) ? _items.GetValueOrDefault(key) : null;

    public bool ContainsKey(TKey key) => _existing.Contains(key);

    /// <summary>Adds an item at the end, or puts it in the place of the one with its key.</summary>
    public void SetItem(TKey key, TItem item)
    {
        _items[key] = item;
        if (_existing.Add(key))
            _keys = [.. _keys, key];
    }

    public void RemoveItem(TKey key)
    {
        _items.Remove(key);
        if (_existing.Remove(key))
            _keys = Array.FindAll(_keys, other => !other.Equals(key));
    }

    object? IItemCollection.FindItem(object key) => GetItem((TKey)key);

    string IItemCollection.Write(IEnumerable<object> keys)
    {
        _writtenItems = Existing(keys.Cast<TKey>());
        try { return Json.ModelJson.Write(this); }
        finally { _writtenItems = null; }
    }

    Dictionary<TKey, TItem?> Existing(IEnumerable<TKey> keys) => keys.Where(ContainsKey).ToDictionary(key => key, GetItem);

    [OnDeserializing]
    void BeginMerge(StreamingContext context) => (_newKeys, _newItems) = (null, null);

    [OnDeserialized]
    void EndMerge(StreamingContext context)
    {
        if (_newKeys != null)
            Keys = _newKeys.All(key => key is not null) ? _newKeys : throw new JsonSerializationException($"A key of {CollectionId} is null.");
        foreach (var (key, item) in _newItems ?? [])
        {
            if (item != null)
                _items[key] = item;
            else
                _items.Remove(key);
        }
        BeginMerge(context);
    }

    void ReportMissingItems()
    {
        var withoutKey = string.Join(", ", _items.Keys.Where(key => !_existing.Contains(key)));
        var withoutItem = string.Join(", ", _keys.Where(key => !_items.ContainsKey(key)));
        var line = $"Missing Keys [{withoutKey}] [{withoutItem}] {CollectionId}";
        CrashlyticsLogger.CrashlyticsLog(line);
        CrashlyticsLogger.CrashlyticsLogException(new KeyNotFoundException(line));
    }
}
