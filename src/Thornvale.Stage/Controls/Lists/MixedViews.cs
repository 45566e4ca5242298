namespace Thornvale.Stage;

/// <summary>Shows the items of a list by a template for each of their types.</summary>
/// <param name="home">Holds what is not in use.</param>
public sealed class MixedViews(SceneObject home) : IListViews
{
    readonly Dictionary<Type, IListViews> _views = [];

    public MixedViews With<TView, TItem>(Template template, Action<TView, TItem> show) where TView : Component
    {
        _views[typeof(TItem)] = new PooledViews<TView, TItem>(template, home, show);
        return this;
    }

    public RectTransform Show(object item) => _views[item.GetType()].Show(item);
    public void Refresh(RectTransform view, object before, object now) => _views[now.GetType()].Refresh(view, before, now);
    public void Release(RectTransform view, object item) => _views[item.GetType()].Release(view, item);
}
