using System.Buffers;

namespace Thornvale.Stage;

/// <summary>A node of the tree. It always has a rectangle; everything else it can do is a component.</summary>
public sealed class SceneObject
{
    readonly List<SceneObject> _children = new();
    readonly List<Component> _components = new();
    bool _activeSelf = true, _extentKnown;
    Extent _extent;

    public SceneObject(string name = "", SceneObject? parent = null)
    {
        Name = name;
        Rect = new RectTransform(this);
        if (parent != null) SetParent(parent);
    }

    public string Name { get; set; }
    public RectTransform Rect { get; }
    public SceneObject? Parent { get; private set; }
    /// <summary>The scene whose tree the object is in; none for an object that was not added yet.</summary>
    public Scene? Scene { get; private set; }
    public bool Destroyed { get; private set; }
    public bool ActiveSelf => _activeSelf;
    /// <summary>Active itself, under active parents, in a loaded scene.</summary>
    public bool Active { get; private set; }
    public IReadOnlyList<SceneObject> Children => _children;
    public IReadOnlyList<Component> Components => _components;
    /// <summary>What fills the components that are built below it. Without one of its own it is that of the object or scene around it.</summary>
    internal IInjector? Injector
    {
        get => field ?? (Parent != null ? Parent.Injector : Scene?.Scope ?? Scene?.Game.Scope);
        set;
    }

    internal List<SceneObject> ChildList => _children;
    internal List<Component> ComponentList => _components;

    /// <summary>The place among the siblings; later siblings are drawn above earlier ones.</summary>
    public int SiblingIndex
    {
        get => Parent?._children.IndexOf(this) ?? 0;
        set
        {
            if (Parent is not { } parent) return;
            parent._children.Remove(this);
            parent._children.Insert(Math.Clamp(value, 0, parent._children.Count), this);
            parent.Changed();
        }
    }

    public void ToFront() => SiblingIndex = int.MaxValue;

    public T Add<T>() where T : Component, new() => Add(new T());

    public T Add<T>(T component) where T : Component
    {
        component.Attach(this);
        _components.Add(component);
        Changed();
        component.Sync();
        return component;
    }

    /// <summary>Takes a component off the object and ends it.</summary>
    public void Remove(Component component)
    {
        if (component.Object != this || !_components.Contains(component)) return;
        component.End();
        _components.Remove(component);
        Changed();
    }

    /// <summary>The first component of this class or interface.</summary>
    public T? Get<T>() where T : class
    {
        for (int i = 0; i < _components.Count; i++) if (_components[i] is T t) return t;
        return null;
    }

    /// <summary>The nearest one on this object or above it.</summary>
    public T? GetInParents<T>() where T : class
    {
        for (var o = this; o != null; o = o.Parent) if (o.Get<T>() is { } t) return t;
        return null;
    }

    /// <summary>The first one on this object or below it, parents before children.</summary>
    public T? GetInChildren<T>(bool includeInactive = false) where T : class
    {
        if (!includeInactive && !_activeSelf) return null;
        if (Get<T>() is { } own) return own;
        foreach (var c in _children) if (c.GetInChildren<T>(includeInactive) is { } t) return t;
        return null;
    }

    /// <summary>All of them on this object and below it, parents before children.</summary>
    public List<T> GetAllInChildren<T>(bool includeInactive = false) where T : class
    {
        var found = new List<T>();
        Gather(found, includeInactive);
        return found;
    }

    void Gather<T>(List<T> found, bool includeInactive) where T : class
    {
        if (!includeInactive && !_activeSelf) return;
        foreach (var c in _components) if (c is T t) found.Add(t);
        foreach (var c in _children) c.Gather(found, includeInactive);
    }

    /// <summary>The object at a path of names below this one, such as "panel/title".</summary>
    public SceneObject? Find(string path)
    {
        var at = this;
        foreach (string name in path.Split('/'))
            if ((at = at._children.Find(c => c.Name == name)) == null) return null;
        return at;
    }

    public void SetActive(bool value)
    {
        if (_activeSelf == value) return;
        _activeSelf = value;
        Parent?.Changed();
        Apply(Parent?.Active ?? Scene?.Root == this);
    }

    /// <summary>Moves the object, also into another scene. Without an index it becomes the last child.</summary>
    /// <param name="keepWorld">Keeps where it stands on the screen instead of its place in the parent.</param>
    public void SetParent(SceneObject? parent, int index = -1, bool keepWorld = false)
    {
        if (Destroyed) throw new InvalidOperationException($"{Name} is destroyed");
        for (var p = parent; p != null; p = p.Parent) if (p == this) throw new InvalidOperationException($"{Path} cannot be put under itself");
        var world = keepWorld ? Rect.Position : default;
        if (Scene != null && parent?.Scene != Scene) Injector = Injector; // as a guest in another scene it keeps the services of its own
        // Told while it still has its scene, so that components can sign off there.
        if (parent is not { Active: true }) Apply(false);
        Parent?.Changed();
        Parent?._children.Remove(this);
        Parent = parent;
        parent?._children.Insert(index < 0 ? parent._children.Count : Math.Min(index, parent._children.Count), this);
        SetScene(parent?.Scene);
        Rect.Moved();
        Rect.Resized();
        if (keepWorld && parent != null) Rect.Position = world;
        Apply(parent?.Active ?? false);
    }

    /// <summary>For templates: both are new and in no scene, so nothing has to be told.</summary>
    internal void AttachNew(SceneObject parent) { Parent = parent; parent._children.Add(this); }

    internal void SetScene(Scene? scene)
    {
        if (Scene == scene) return;
        Scene = scene;
        foreach (var c in _children) c.SetScene(scene);
    }

    /// <summary>Parents first. Callbacks may change the tree, so copies of the lists are walked and each entry is checked again.</summary>
    internal void Apply(bool parentActive)
    {
        bool now = parentActive && _activeSelf && !Destroyed;
        if (now == Active) return;
        Active = now;
        for (int i = 0; i < _components.Count && Active == now; i++) _components[i].Sync();
        int count = _children.Count;
        if (count == 0) return;
        var children = ArrayPool<SceneObject>.Shared.Rent(count);
        _children.CopyTo(children);
        for (int i = 0; i < count && Active == now; i++) if (children[i].Parent == this) children[i].Apply(now);
        ArrayPool<SceneObject>.Shared.Return(children, clearArray: true);
    }

    /// <summary>Ends the object and all below it at once.</summary>
    public void Destroy()
    {
        if (Destroyed) return;
        Apply(false);
        EndTree();
        Parent?.Changed();
        Parent?._children.Remove(this);
        Parent = null;
        SetScene(null);
    }

    void EndTree()
    {
        Destroyed = true;
        for (int i = 0; i < _components.Count; i++) _components[i].End();
        for (int i = 0; i < _children.Count; i++) _children[i].EndTree();
    }

    /// <summary>What it and all below it may draw in; computed again only after a change below.</summary>
    internal Extent Extent
    {
        get
        {
            if (_extentKnown) return _extent;
            _extent = Extent.Nothing;
            Mask? mask = null;
            foreach (var c in _components)
            {
                if (c is Graphic g) _extent = _extent.And(g.Extent is { } box ? box : Extent.Anywhere);
                if (c is Mask { Enabled: true } m) mask = m;
            }
            foreach (var c in _children) if (c._activeSelf) _extent = _extent.And(c.Extent.To(c.Rect.ToParent));
            if (mask != null) _extent = _extent.Within(mask.Area);
            _extentKnown = true;
            return _extent;
        }
    }

    /// <summary>Brings sizes and places up to date at once, for code that needs them before the frame is drawn.</summary>
    public void LayoutNow() => Scene?.Game.LayoutPass.Run(this);

    /// <summary>Nothing in it or below it has changed since its layout was last looked at. Then the same holds for all below.</summary>
    internal bool Settled { get; private set; }

    /// <summary>Walks only into what has changed.</summary>
    internal void Settle()
    {
        if (Settled) return;
        Settled = true;
        for (int i = 0; i < _children.Count; i++) _children[i].Settle();
    }

    /// <summary>Its rectangle, components or children are not as they were.</summary>
    internal void Changed()
    {
        ExtentChanged();
        Unsettle();
    }

    /// <summary>Above an unknown extent all are unknown, so the walk up stops at the first one.</summary>
    internal void ExtentChanged()
    {
        _extentKnown = false;
        for (var o = Parent; o is { _extentKnown: true }; o = o.Parent) o._extentKnown = false;
    }

    /// <summary>Groups around it measure and place again. Above what is not settled nothing is.</summary>
    internal void Unsettle()
    {
        Settled = false;
        for (var o = Parent; o is { Settled: true }; o = o.Parent) o.Settled = false;
    }

    /// <summary>Where the object is in the tree, for messages.</summary>
    public string Path => Parent == null ? Name : Parent.Path + "/" + Name;
    public override string ToString() => Path;
}
