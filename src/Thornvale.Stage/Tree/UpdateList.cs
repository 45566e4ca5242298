/*
 * Calls the registered objects in the order they were added. Removal only blanks a slot, so
 * positions hold still during a pass; Run later closes the gaps and renumbers the index.
 */
namespace Thornvale.Stage;

/// <summary>Per-frame callbacks; safe to add to and remove from while it runs.</summary>
public sealed class UpdateList
{
    readonly List<IUpdate?> _items = new();
    readonly Dictionary<IUpdate, int> _index = new(ReferenceEqualityComparer.Instance);

    public void Add(IUpdate u) { if (_index.TryAdd(u, _items.Count)) _items.Add(u); }
    public void Remove(IUpdate u) { if (_index.Remove(u, out int i)) _items[i] = null; }

    internal void Run(float dt, Action<Exception, object> onError)
    {
        // Fixed before the loop, so what a callback adds waits for the next run.
        int count = _items.Count, holes = 0;
        for (int i = 0; i < count; i++)
        {
            if (_items[i] is not { } item) { holes++; continue; }
            try { item.Update(dt); } catch (Exception e) { onError(e, item); }
        }
        // Whole-number division: 8 slots are compacted from 3 holes on, 3 slots from 1.
        if (holes <= count / 4) return;
        _items.RemoveAll(static x => x == null);
        for (int i = 0; i < _items.Count; i++) _index[_items[i]!] = i;
    }
}
