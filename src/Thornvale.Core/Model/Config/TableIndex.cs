namespace Thornvale.Core.Model.Config;

/// <summary>
/// Finds the first entry of a configuration table by its key without scanning the table each time.
/// The index is built on first use, and again when the table was read anew or extended. Several threads may ask at once.
/// </summary>
sealed class TableIndex<TKey, TItem>(Func<TItem, TKey?> keyOf) where TKey : notnull where TItem : class
{
    Snapshot? _snapshot;

    public TItem? Find(List<TItem> table, TKey? key)
    {
        if (key == null || table.Count == 0)
            return null;
        var snapshot = _snapshot;
        // Entries are new objects after each read, so the last one tells a table read anew from the old one.
        if (snapshot == null || snapshot.Count != table.Count || !ReferenceEquals(snapshot.Last, table[^1]))
            _snapshot = snapshot = Build(table);
        return snapshot.Entries.GetValueOrDefault(key);
    }

    Snapshot Build(List<TItem> table)
    {
        var entries = new Dictionary<TKey, TItem>(table.Count);
        foreach (var item in table)
        {
            if (keyOf(item) is { } key)
                entries.TryAdd(key, item);
        }
        return new Snapshot(entries, table.Count, table[^1]);
    }

    sealed record Snapshot(Dictionary<TKey, TItem> Entries, int Count, TItem Last);
}
