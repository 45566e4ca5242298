namespace Thornvale.Stage;

/// <summary>Objects of one template, reused. Taken items are active under the given parent; free ones wait inactive under the pool's own.</summary>
public sealed class Pool<T>(Template template, SceneObject home, IInjector? injector = null, Action<T>? created = null) where T : Component
{
    readonly Stack<T> _free = new();

    public int Free => _free.Count;

    public T Take(SceneObject parent)
    {
        while (_free.TryPop(out var item))
        {
            if (item.Object.Destroyed) continue; // its home went before the pool did
            item.Object.SetParent(parent);
            item.Object.SetActive(true);
            return item;
        }
        return Create(parent);
    }

    public void Return(T item)
    {
        if (item.Object.Destroyed || item.Object.Parent == home && !item.Object.ActiveSelf) return; // it is gone, or back already
        if (home.Destroyed)
        {
            item.Object.Destroy();
            return;
        }
        item.Object.SetActive(false);
        item.Object.SetParent(home);
        _free.Push(item);
    }

    /// <summary>Makes items ahead, so that the first ones don't cost time when they are needed.</summary>
    public void Prepare(int count)
    {
        while (_free.Count < count) Return(Create(home));
    }

    T Create(SceneObject parent)
    {
        var item = template.Instantiate<T>(parent, injector ?? home.Injector);
        created?.Invoke(item);
        return item;
    }
}
