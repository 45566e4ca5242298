namespace Thornvale.Stage;

/// <summary>A layout file ready to be instantiated: flat lists, values converted, nested files merged in.</summary>
public sealed class Template
{
    internal struct Node { public string Name; public int Parent, FirstPart, Parts; public RectValues Rect; public bool Inactive; }
    internal struct Part { public Type Type; public int FirstValue, Values; public bool Injected; }
    internal struct Value { public Action<object?, object?> Set; public object? Content; }
    /// <summary>A field that takes a component, an object or its rectangle, a list of them, or a plain object.</summary>
    internal struct Link { public int Owner; public ComponentField Field; public Target Target; public Target[]? Items; public object? Plain; }
    internal readonly record struct Target(int Node, int Part, bool IsRect);

    [ThreadStatic] static SceneObject[]? _objects;
    [ThreadStatic] static Component[]? _components;
    readonly Node[] _nodes;
    readonly Part[] _parts;
    readonly Value[] _values;
    readonly Link[] _links;

    internal Template(string name, Node[] nodes, Part[] parts, Value[] values, Link[] links) =>
        (Name, _nodes, _parts, _values, _links) = (name, nodes, parts, values, links);

    public string Name { get; }

    /// <summary>Those that its elements name, and the templates that it gives them, as for the rows of a list.</summary>
    public IEnumerable<Sprite> Pictures =>
        _values.SelectMany(value => value.Content switch { Sprite picture => [picture], Template inner => inner.Pictures, _ => [] });

    /// <summary>Builds the objects, fills and injects the components, and only then puts them under the parent, where they awake.</summary>
    /// <param name="injector">That of the parent when none is given. Without a parent, whoever asks injects them.</param>
    public SceneObject Instantiate(SceneObject? parent, IInjector? injector = null)
    {
        // Taken from the thread, because a setter may instantiate another template.
        var objects = _objects?.Length >= _nodes.Length ? _objects : new SceneObject[Math.Max(64, _nodes.Length)];
        var components = _components?.Length >= _parts.Length ? _components : new Component[Math.Max(64, _parts.Length)];
        (_objects, _components) = (null, null);
        for (int i = 0; i < _nodes.Length; i++)
        {
            ref var n = ref _nodes[i];
            var o = objects[i] = new SceneObject(n.Name);
            o.Rect.Set(n.Rect);
            if (n.Inactive) o.SetActive(false);
            if (n.Parent >= 0) o.AttachNew(objects[n.Parent]);
            for (int k = n.FirstPart; k < n.FirstPart + n.Parts; k++) o.Add(components[k] = (Component)Activator.CreateInstance(_parts[k].Type)!);
        }
        foreach (ref readonly var l in _links.AsSpan())
            l.Field.Set(components[l.Owner], l.Plain ?? (l.Items != null ? List(l, objects, components) : One(l.Target, objects, components)));
        // Children first: a property of the root may pass its value on to them.
        for (int k = _parts.Length - 1; k >= 0; k--)
            for (int v = _parts[k].FirstValue; v < _parts[k].FirstValue + _parts[k].Values; v++) _values[v].Set(components[k], _values[v].Content);
        if ((injector ?? parent?.Injector) is { } services) for (int i = 0; i < _parts.Length; i++) if (_parts[i].Injected) services.Inject(components[i]);
        var root = objects[0];
        root.Injector = injector;
        Array.Clear(objects, 0, _nodes.Length);
        Array.Clear(components, 0, _parts.Length);
        (_objects, _components) = (objects, components);
        if (parent != null) root.SetParent(parent);
        return root;
    }

    /// <summary>The same, for the component on its root.</summary>
    public T Instantiate<T>(SceneObject? parent, IInjector? injector = null) where T : class =>
        Instantiate(parent, injector).Get<T>() ?? throw new InvalidOperationException($"{Name}.xml has no {typeof(T).Name} on its root");

    static object One(Target t, SceneObject[] objects, Component[] components) =>
        t.Part >= 0 ? components[t.Part] : t.IsRect ? objects[t.Node].Rect : objects[t.Node];

    static object List(in Link link, SceneObject[] objects, Component[] components)
    {
        var items = new object[link.Items!.Length];
        for (int i = 0; i < items.Length; i++) items[i] = One(link.Items[i], objects, components);
        return ComponentField.ListOf(link.Field.Type, link.Field.ItemType!, items);
    }
}
