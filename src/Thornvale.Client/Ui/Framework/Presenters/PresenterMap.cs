namespace Thornvale.Client.Ui.Framework;

/// <summary>Tells a layer which presenter draws a model: the one that a scene has registered, or else the only one of the model's type.</summary>
public sealed class PresenterMap : Component
{
    /// <summary>Where fixed presenters stand; without it, the map's own rectangle.</summary>
    [SceneField(Optional = true)] RectTransform? _content = null;
    [Inject(Optional = true)] PresenterIndex? _index = null;
    readonly List<MapItem> _map = [];
    /// <summary>Those that nobody has registered.</summary>
    readonly List<MapItem> _found = [];
    /// <summary>Who made the presenters in use: their models may have changed, and no longer tell.</summary>
    readonly Dictionary<IPresenter, IPresenterFactory> _lent = new(ReferenceEqualityComparer.Instance);

    sealed record MapItem(Type ModelType, IPresenter? Presenter, IPresenterFactory? Factory, Func<object, bool>? Predicate);

    /// <summary>The scene of a presenter goes, and it may be in use.</summary>
    public event Action<IPresenter>? Leaving;

    public IDisposable Register<T>(IPresenter presenter, Func<T, bool>? predicate = null) where T : class
    {
        presenter.Initialize();
        presenter.RectTransform.Object.SetParent(_content?.Object ?? Object);
        presenter.Visible = false;
        return AddMapItem(new(typeof(T), presenter, null, Untyped(predicate)));
    }

    public IDisposable Register<T>(IPresenterFactory factory, Func<T, bool>? predicate = null) where T : class =>
        AddMapItem(new(typeof(T), null, factory, Untyped(predicate)));

    /// <summary>Whether somebody has registered a presenter for the model.</summary>
    public bool Draws(object model) => Find(model) != null;

    /// <summary>The first match wins, so a guarded registration stands before its fallback.</summary>
    MapItem? Find(object model) => _map.Find(item => item.ModelType == model.GetType() && item.Predicate?.Invoke(model) != false);

    /// <summary>Built when its first model comes, and kept.</summary>
    MapItem? Discover(object model)
    {
        if (_index?.Find(model.GetType()) is not { } template) return null;
        var presenter = template.Instantiate<IPresenter>(_content?.Object ?? Object);
        presenter.Initialize();
        presenter.Visible = false;
        MapItem item = new(model.GetType(), presenter, null, null);
        _map.Add(item);
        _found.Add(item);
        return item;
    }

    /// <summary>What was found by itself is built anew: its layout file may have changed.</summary>
    public void Forget()
    {
        _found.ForEach(Unregister);
        _found.Clear();
    }

    public IPresenter CreatePresenter(object model)
    {
        var item = Find(model) ?? Discover(model) ?? throw new InvalidOperationException($"No Presenter found for '{model.GetType().Name}' model!");
        if (item.Factory == null) return item.Presenter!;
        var presenter = item.Factory.CreatePresenter();
        _lent.Add(presenter, item.Factory);
        return presenter;
    }

    /// <summary>Hands back what <see cref="CreatePresenter"/> gave.</summary>
    public void DestroyPresenter(IPresenter presenter)
    {
        if (_lent.Remove(presenter, out var factory)) factory.DestroyPresenter(presenter);
    }

    IDisposable AddMapItem(MapItem item)
    {
        _map.Add(item);
        return new GenericDisposable(() => Unregister(item));
    }

    void Unregister(MapItem item)
    {
        if (!_map.Remove(item)) return;
        IPresenter[] leaving = item.Presenter != null ? [item.Presenter] : [.. _lent.Where(loan => loan.Value == item.Factory).Select(loan => loan.Key)];
        foreach (var presenter in leaving) Leaving?.Invoke(presenter);
        item.Presenter?.Destroy();
        item.Presenter?.RectTransform.Object.Destroy();
    }

    static Func<object, bool>? Untyped<T>(Func<T, bool>? predicate) => predicate == null ? null : model => predicate((T)model);
}
