namespace Thornvale.Maps;

/// <summary>Places for small icons, as of what drops somewhere.</summary>
static class IconSlots
{
    /// <summary>Fills them in their order, and hides those that are left.</summary>
    public static void Fill<TIcon, T>(this SceneObject[] slots, IReadOnlyList<T> items, Action<TIcon, T> show) where TIcon : Component
    {
        foreach (var (place, slot) in slots.Index())
        {
            slot.SetActive(place < items.Count);
            if (place < items.Count) show(slot.GetInChildren<TIcon>(includeInactive: true)!, items[place]);
        }
    }
}
