using Thornvale.Stage;

namespace Thornvale.Client.Ui.Framework;

/// <summary>Tells a layer which presenter draws a model. Feature scenes register theirs when they load.</summary>
public sealed class PresenterMap : Component
{
    /// <summary>Where fixed presenters stand while in use; without it, the map's own rectangle.</summary>
    [SceneField(Optional = true)] RectTransform? _content = null;
    /// <summary>Park fixed presenters in the scene's "GlobalContainer" while they are not in use.</summary>
    [SceneField] bool _useGlobalContainer = false;
    readonly List<MapItem> _map = [];
    SceneObject? _globalContainer;

    sealed record MapItem(Type ModelType, IPresenter? Presenter, IPresenterFactory? Factory, Func<object, bool>? Predicate);

    public IDisposable Register<T>(IPresenter presenter, Func<T, bool>? predicate = null) where T : class
    {
        presenter.Initialize();
        Place(presenter, _useGlobalContainer ? GetGlobalContainer() : GetContent());
        presenter.Visible = false;
        return AddMapItem(new(typeof(T), presenter, null, Untyped(predicate)));
    }

    public IDisposable Register<T>(IPresenterFactory factory, Func<T, bool>? predicate = null) where T : class =>
        AddMapItem(new(typeof(T), null, factory, Untyped(predicate)));

    public IPresenter CreatePresenter(object model)
    {
        var item = GetDescriptor(model);
        if (item.Presenter == null) return item.Factory!.CreatePresenter();
        if (_useGlobalContainer) Place(item.Presenter, GetContent());
        return item.Presenter;
    }

    /// <summary>Hands back what <see cref="CreatePresenter"/> gave for the same model.</summary>
    public void DestroyPresenter(object model, IPresenter presenter)
    {
        var item = GetDescriptor(model);
        if (item.Presenter == null) item.Factory!.DestroyPresenter(presenter);
        else if (_useGlobalContainer) Place(item.Presenter, GetGlobalContainer());
    }

    /// <summary>The first match wins, so a guarded registration stands before its fallback.</summary>
    MapItem GetDescriptor(object model) =>
        _map.Find(item => item.ModelType == model.GetType() && item.Predicate?.Invoke(model) != false)
        ?? throw new InvalidOperationException($"No Presenter found for '{model.GetType().Name}' model!");

    IDisposable AddMapItem(MapItem item)
    {
        _map.Add(item);
        return new MapItemUnregister(_map, item);
    }

    static Func<object, bool>? Untyped<T>(Func<T, bool>? predicate) => predicate == null ? null : model => predicate((T)model);

    static void Place(IPresenter presenter, SceneObject? parent)
    {
        if (parent != null) presenter.RectTransform.Object.SetParent(parent);
    }

    SceneObject GetContent() => _content?.Object ?? Object;

    SceneObject? GetGlobalContainer()
    {
        if (_globalContainer is { Destroyed: false }) return _globalContainer;
        return _globalContainer = Object.Scene?.Roots.LastOrDefault(root => root.Name == "GlobalContainer");
    }

    sealed class MapItemUnregister(List<MapItem> map, MapItem item) : IDisposable
    {
        public void Dispose()
        {
            if (!map.Remove(item) || item.Presenter == null) return;
            item.Presenter.Destroy();
            item.Presenter.RectTransform.Object.Destroy();
        }
    }
}
