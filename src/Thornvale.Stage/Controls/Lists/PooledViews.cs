namespace Thornvale.Stage;

/// <summary>Shows the items of a list by one template.</summary>
sealed class PooledViews<TView, TItem>(Template template, SceneObject home, Action<TView, TItem> show) : IListViews where TView : Component
{
    readonly Pool<TView> _pool = new(template, home);
    readonly Dictionary<RectTransform, TView> _shown = [];

    public RectTransform Show(object item)
    {
        var view = _pool.Take(home);
        show(view, (TItem)item);
        _shown[view.Rect] = view;
        return view.Rect;
    }

    public void Refresh(RectTransform view, object before, object now) => show(_shown[view], (TItem)now);

    public void Release(RectTransform view, object item)
    {
        if (_shown.Remove(view, out var shown)) _pool.Return(shown);
    }
}
