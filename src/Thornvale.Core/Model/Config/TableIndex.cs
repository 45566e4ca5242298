namespace Thornvale.Core.Model.Config;

/// <summary>
/// Finds the first entry of a configuration table by its key without scanning the table each time.
/// The index is built on first use, and again when the table was read anew or extended.
/// </summary>
sealed class TableIndex<TKey, TItem>(Func<TItem, TKey?> keyOf) where TKey : notnull where TItem : class
{
    readonly Dictionary<TKey, TItem> _entries = [];
    int _count;
    TItem? _last;

    public TItem? Find(List<TItem> table, TKey? key)
    {
        if (key == null || table.Count == 0)
            return null;
        // Entries are new objects after each read, so the last one tells a table read anew from the old one.
        if (_count != table.Count || !ReferenceEquals(_last, table[^1]))
            Build(table);
        return _entries.GetValueOrDefault(key);
    }

    void Build(List<TItem> table)
    {
        _entries.Clear();
        foreach (var item in table)
        {
            if (keyOf(item) is { } key)
                _entries.TryAdd(key, item);
        }
        _count = table.Count;
        _last = table[^1];
    }
}
