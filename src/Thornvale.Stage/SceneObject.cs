#nullable disable
namespace Thornvale.Stage;

/// <summary>A node of the tree. It always has a rectangle; everything else it can do is a component.</summary>
public sealed class SceneObject
{
    readonly List<SceneObject> _children = new();
    readonly List<Component> _components = new();
    bool _activeSelf = true;

    public SceneObject(string name = "", SceneObject parent = null)
    {
        Name = name;
        Rect = new RectTransform(this);
        if (parent != null) SetParent(parent);
    }

    public string Name { get; set; }
    public RectTransform Rect { get; }
    public SceneObject Parent { get; private set; }
    public Scene Scene { get; private set; }
    public bool Destroyed { get; private set; }
    public bool ActiveSelf => _activeSelf;
    /// <summary>Active itself, under active parents, in a loaded scene.</summary>
    public bool Active { get; private set; }
    public IReadOnlyList<SceneObject> Children => _children;
    public IReadOnlyList<Component> Components => _components;
    internal List<SceneObject> ChildList => _children;
    internal List<Component> ComponentList => _components;

    public T Add<T>() where T : Component, new() => (T)Add(new T());

    public Component Add(Component component)
    {
        component.Attach(this);
        _components.Add(component);
        component.Sync();
        return component;
    }

    public T Get<T>() where T : class
    {
        for (int i = 0; i < _components.Count; i++) if (_components[i] is T t) return t;
        return null;
    }

    public T GetInParents<T>() where T : class
    {
        for (var o = this; o != null; o = o.Parent) if (o.Get<T>() is { } t) return t;
        return null;
    }

    public void SetActive(bool value)
    {
        if (_activeSelf == value) return;
        _activeSelf = value;
        Apply(Parent?.Active ?? Scene != null);
    }

    public void SetParent(SceneObject parent, int index = -1, bool keepWorld = false)
    {
        for (var p = parent; p != null; p = p.Parent) if (p == this) throw new InvalidOperationException($"{Name} cannot be put under itself");
        var world = keepWorld ? Rect.ToWorld(default) : default;
        Parent?._children.Remove(this);
        Parent = parent;
        if (parent != null) parent._children.Insert(index < 0 ? parent._children.Count : index, this);
        SetScene(parent?.Scene);
        Rect.Invalidate();
        if (keepWorld && parent != null) Rect.MoveTo(world);
        Apply(parent?.Active ?? false);
    }

    /// <summary>For templates: both are new and in no scene, so nothing has to be told.</summary>
    internal void AttachNew(SceneObject parent) { Parent = parent; parent._children.Add(this); }

    internal void SetScene(Scene scene)
    {
        if (Scene == scene) return;
        Scene = scene;
        foreach (var c in _children) c.SetScene(scene);
    }

    /// <summary>Parents first; callbacks may change the tree, so the lists are walked by index and rechecked.</summary>
    internal void Apply(bool parentActive)
    {
        bool now = parentActive && _activeSelf && !Destroyed;
        if (now == Active) return;
        Active = now;
        for (int i = 0; i < _components.Count && Active == now; i++) _components[i].Sync();
        for (int i = 0; i < _children.Count && Active == now; i++) _children[i].Apply(now);
    }

    public void Destroy()
    {
        if (Destroyed) return;
        SetParent(null);
        DestroyTree();
    }

    void DestroyTree()
    {
        Destroyed = true;
        foreach (var c in _children) c.DestroyTree();
        foreach (var c in _components) c.Discard();
    }

    /// <summary>Where the object is in the tree, for messages.</summary>
    public string Path => Parent == null ? Name : Parent.Path + "/" + Name;
    public override string ToString() => Path;
}

/// <summary>Behaviour on an object. Awake once, before the first OnEnable; Update runs while enabled and active.</summary>
public abstract class Component
{
    bool _enabled = true, _on, _awake;

    public SceneObject Object { get; private set; }
    public RectTransform Rect => Object.Rect;
    public bool Enabled { get => _enabled; set { if (_enabled != value) { _enabled = value; Sync(); } } }
    public bool ActiveAndEnabled => _on;

    protected virtual void Awake() { }
    protected virtual void OnEnable() { }
    protected virtual void OnDisable() { }
    protected virtual void OnDestroy() { }

    internal void Attach(SceneObject o) => Object = Object == null ? o : throw new InvalidOperationException($"{GetType().Name} is already on {Object}");

    internal void Sync()
    {
        bool want = _enabled && Object.Active;
        if (want == _on) return;
        _on = want;
        if (want)
        {
            if (!_awake) { _awake = true; Awake(); }
            OnEnable();
            if (_on && this is IUpdate u) Object.Scene.Game.Updates.Add(u);
        }
        else
        {
            if (this is IUpdate u) Object.Scene?.Game.Updates.Remove(u);
            OnDisable();
        }
    }

    internal void Discard() { if (_awake) OnDestroy(); }
}

public interface IUpdate { void Update(float dt); }

/// <summary>Per-frame callbacks; safe to add to and remove from while it runs.</summary>
public sealed class UpdateList
{
    readonly List<IUpdate> _items = new();
    readonly Dictionary<IUpdate, int> _index = new(ReferenceEqualityComparer.Instance);

    public void Add(IUpdate u) { if (_index.TryAdd(u, _items.Count)) _items.Add(u); }
    public void Remove(IUpdate u) { if (_index.Remove(u, out int i)) _items[i] = null; }

    public void Run(float dt, Action<Exception> onError)
    {
        int n = _items.Count, holes = 0;
        for (int i = 0; i < n; i++)
        {
            if (_items[i] == null) { holes++; continue; }
            try { _items[i].Update(dt); } catch (Exception e) { onError(e); }
        }
        if (holes <= n / 4) return;
        _items.RemoveAll(x => x == null);
        for (int i = 0; i < _items.Count; i++) _index[_items[i]] = i;
    }
}

/// <summary>A loaded scene: root objects that come and go together, and the injection scope they were made with.</summary>
public sealed class Scene
{
    readonly List<SceneObject> _roots = new();
    public Scene(string name, Game game) { Name = name; Game = game; }
    public string Name { get; }
    public Game Game { get; }
    public IReadOnlyList<SceneObject> Roots => _roots;
    public IDisposable Scope { get; set; }

    public SceneObject AddRoot(SceneObject o)
    {
        _roots.Add(o);
        o.SetScene(this);
        o.Rect.Invalidate();
        o.Apply(true);
        return o;
    }

    public void Unload()
    {
        foreach (var r in _roots.ToArray()) { r.Apply(false); r.SetScene(null); r.Destroy(); }
        _roots.Clear();
        Scope?.Dispose();
        Game.Scenes.Remove(this);
    }
}
