using System.Xml.Linq;

namespace Thornvale.Stage;

/// <summary>Turns a layout file into a template and checks every name in it.</summary>
sealed class TemplateBuilder(Templates templates)
{
    static readonly string[] OfObject = ["id", "at", "size", "pivot", "scale", "rotation", "active", "slot"];
    readonly List<Template.Node> _nodes = [];
    readonly List<Template.Part> _parts = [];
    readonly List<Template.Value> _values = [];
    readonly List<Template.Link> _links = [];
    readonly PlainObjects _plain = new(templates);

    /// <summary>A component whose fields ids can fill.</summary>
    sealed record Owner(int Part, Type Type, int Node, XElement At)
    {
        public HashSet<ComponentField> Given { get; } = [];
        public Dictionary<ComponentField, List<Template.Target>> Lists { get; } = [];
        public Dictionary<ComponentField, List<object?>> Plain { get; } = [];
    }

    /// <summary>One use of a file: ids in a file stay in it. Content is the element that uses it; its children go into the slots.</summary>
    sealed record Scope(XElement? Content, Scope? Outer)
    {
        public List<Owner> Owners { get; } = [];
        public HashSet<XElement> Placed { get; } = [];
    }

    public Template Build(string name)
    {
        Add(templates.Root(name), name, -1, new(null, null), []);
        return new(name, [.. _nodes], [.. _parts], [.. _values], [.. _links]);
    }

    /// <param name="file">The file that the element stands in.</param>
    /// <param name="uses">The elements that use the file, when this is its root; the outer ones win.</param>
    void Add(XElement x, string file, int parent, Scope scope, List<(XElement At, Scope Scope)> uses)
    {
        string name = x.Name.LocalName;
        var type = templates.Component(name);
        if ((name != file || x.Parent != null) && templates.Has(name)) AddFile(x, name, parent, scope, uses);
        else if (type != null || name is "Node" or "Slot") AddObject(x, type, file, parent, scope, uses);
        else if (!AddPlain(x, scope)) templates.Fail(x, $"there is no component or layout file <{name}>{Suggestion.For(name, templates.ElementNames)}");
    }

    void AddObject(XElement x, Type? type, string file, int parent, Scope scope, List<(XElement At, Scope Scope)> uses)
    {
        int index = _nodes.Count;
        _nodes.Add(default);
        var attributes = Attributes(x, uses);
        string? id = attributes.GetValueOrDefault("id")?.Value.Split(' ')[0].Replace("[]", "");
        var node = new Template.Node { Parent = parent, FirstPart = _parts.Count, Name = id ?? (uses.Count > 0 ? uses[0].At : x).Name.LocalName };
        var fits = ReadRect(attributes, ref node);
        List<(XElement At, Scope Scope)> all = [(x, scope), .. uses];
        var owners = AddParts(x, type, index, attributes.Values, all);
        if (fits.Width || fits.Height) AddFit(fits);
        node.Parts = _parts.Count - node.FirstPart;
        _nodes[index] = node;

        // The element's own id belongs to what is around it; the ids in <with> may also belong to the element's component.
        foreach (var (at, where) in all)
            if (at.Parent != null && at.Attribute("id") is { } named) Bind(named, where, index, type == null ? -1 : node.FirstPart);
        foreach (var (owner, where) in owners) where.Owners.Add(owner);
        // What a file's root wants can also be given where the file is used.
        foreach (var use in uses) use.Scope.Owners.AddRange(owners.Where(o => o.Scope != use.Scope).Select(o => o.Owner));
        foreach (var (owner, where) in owners)
            if (owner.At.Parent?.Name == "with" && owner.At.Attribute("id") is { } named) Bind(named, where, index, owner.Part, owner);

        foreach (var child in x.Elements()) if (child.Name != "with") Add(child, file, index, scope, []);
        if (x.Name == "Slot") FillSlot(x, index, scope);

        foreach (var (owner, _) in owners) Close(owner);
        foreach (var (_, where) in all) where.Owners.RemoveAll(o => owners.Exists(own => own.Owner == o));
    }

    /// <summary>Its own, and over them those of the elements that use its file.</summary>
    static Dictionary<string, XAttribute> Attributes(XElement x, List<(XElement At, Scope Scope)> uses)
    {
        var attributes = x.Attributes().ToDictionary(a => a.Name.LocalName);
        foreach (var (at, _) in uses)
        {
            if (at.Attribute("at") != null) foreach (string replaced in new[] { "size", "pivot" }) attributes.Remove(replaced); // a new place says all
            foreach (var a in at.Attributes()) attributes[a.Name.LocalName] = a;
        }
        return attributes;
    }

    /// <summary>The element's own component, and those that stand in its "with" or in that of an element that uses its file.</summary>
    List<(Owner Owner, Scope Scope)> AddParts(XElement x, Type? type, int node, IEnumerable<XAttribute> attributes, List<(XElement At, Scope Scope)> all)
    {
        var owners = new List<(Owner, Scope)>();
        var own = attributes.Where(a => !OfObject.Contains(a.Name.LocalName) && !(x.Name == "Slot" && a.Name == "name"));
        if (type != null) owners.Add((AddPart(x, type, node, own), all[0].Scope));
        else foreach (var a in own) templates.Fail(a, $"<{x.Name}> has no '{a.Name}'");
        foreach (var (at, where) in all)
            foreach (var w in at.Elements("with").Elements())
                if (templates.Component(w.Name.LocalName) is { } also) owners.Add((AddPart(w, also, node, w.Attributes().Where(a => a.Name != "id")), where));
                else templates.Fail(w, $"there is no component <{w.Name}>{Suggestion.For(w.Name.LocalName, templates.ElementNames)}");
        return owners;
    }

    void AddFile(XElement x, string name, int parent, Scope scope, List<(XElement At, Scope Scope)> uses)
    {
        var inner = new Scope(x, scope);
        try { templates.Enter(name); }
        catch (InvalidOperationException e) { throw new LayoutException(LayoutFiles.Error(x, e.Message)); }
        try { Add(templates.Root(name), name, parent, inner, [(x, scope), .. uses]); }
        finally { templates.Leave(); }
        foreach (var child in x.Elements())
            if (child.Name != "with" && !inner.Placed.Contains(child))
                templates.Fail(child, SlotOf(child) == "" ? $"{name}.xml has no <Slot/> for children" : $"{name}.xml has no <Slot name=\"{SlotOf(child)}\"/>");
    }

    static string SlotOf(XElement x) => x.Attribute("slot")?.Value ?? "";

    void FillSlot(XElement slot, int node, Scope scope)
    {
        if (scope.Content == null) return;
        string name = slot.Attribute("name")?.Value ?? "", file = FileOf(scope.Content);
        foreach (var child in scope.Content.Elements())
            if (child.Name != "with" && SlotOf(child) == name && scope.Placed.Add(child)) Add(child, file, node, scope.Outer!, []);
    }

    static string FileOf(XElement x) => Path.GetFileNameWithoutExtension(x.AncestorsAndSelf().Last().Annotation<string>())!;

    (bool Width, bool Height) ReadRect(Dictionary<string, XAttribute> attributes, ref Template.Node n)
    {
        n.Rect = RectValues.Default;
        n.Rect.Size = new(100);
        (bool Width, bool Height) fits = default;
        foreach (string name in OfObject)
        {
            if (!attributes.TryGetValue(name, out var a)) continue;
            try
            {
                switch (name)
                {
                    case "at": fits = Placement.Read(a.Value, ref n.Rect); break;
                    case "size": fits = Placement.ReadSize(a.Value, ref n.Rect); break;
                    case "pivot": n.Rect.Pivot = (System.Numerics.Vector2)templates.Values.Convert(a.Value, typeof(System.Numerics.Vector2))!; break;
                    case "scale": n.Rect.Scale = (System.Numerics.Vector2)templates.Values.Convert(a.Value, typeof(System.Numerics.Vector2))!; break;
                    case "rotation": n.Rect.Rotation = (float)templates.Values.Convert(a.Value, typeof(float))!; break;
                    case "active": n.Inactive = !(bool)templates.Values.Convert(a.Value, typeof(bool))!; break;
                }
            }
            catch (FormatException e) { templates.Fail(a, $"{name}=\"{a.Value}\": {e.Message}"); }
        }
        return fits;
    }

    Owner AddPart(XElement x, Type type, int node, IEnumerable<XAttribute> attributes)
    {
        var fields = ComponentFields.Of(type).Values;
        var owner = new Owner(_parts.Count, type, node, x);
        int first = _values.Count;
        foreach (var a in attributes)
        {
            if (!fields.TryGetValue(a.Name.LocalName, out var field))
            {
                templates.Fail(a, $"{type.Name} has no '{a.Name}'{Suggestion.For(a.Name.LocalName, fields.Keys)}");
                continue;
            }
            owner.Given.Add(field);
            _values.Add(new() { Set = field.Set, Content = templates.Read(a, field) });
        }
        _parts.Add(new() { Type = type, FirstValue = first, Values = _values.Count - first, Injected = Injection.Fields(type).Length > 0 });
        return owner;
    }

    /// <summary>An element that is no object of the tree but a value for the nearest field that takes it.</summary>
    bool AddPlain(XElement x, Scope scope)
    {
        if (x.Attribute("id")?.Value.Replace("[]", "") is not { } name) return false;
        for (int i = scope.Owners.Count - 1; i >= 0; i--)
        {
            var owner = scope.Owners[i];
            if (!ComponentFields.Of(owner.Type).Parts.TryGetValue(name, out var field) || !PlainObjects.Fits(x, field)) continue;
            if (!owner.Given.Add(field) && field.ItemType == null) templates.Fail(x, $"'{name}' is given twice to {owner.Type.Name}");
            if (!owner.Plain.TryGetValue(field, out var objects)) owner.Plain[field] = objects = [];
            objects.Add(_plain.Build(x, field.OneType));
            return true;
        }
        return false;
    }

    void AddFit((bool Width, bool Height) fits)
    {
        var fields = ComponentFields.Of(typeof(FitContent)).Values;
        _parts.Add(new() { Type = typeof(FitContent), FirstValue = _values.Count, Values = 2 });
        _values.Add(new() { Set = fields[nameof(FitContent.Width)].Set, Content = fits.Width });
        _values.Add(new() { Set = fields[nameof(FitContent.Height)].Set, Content = fits.Height });
    }

    void Bind(XAttribute id, Scope scope, int node, int part, Owner? self = null)
    {
        foreach (string name in id.Value.Split(' ', StringSplitOptions.RemoveEmptyEntries)) Bind(id, name, scope, node, part, self);
    }

    /// <summary>Gives the element to the nearest component around it that has a field of this name.</summary>
    void Bind(XAttribute id, string name, Scope scope, int node, int part, Owner? self)
    {
        bool list = name.EndsWith("[]", StringComparison.Ordinal);
        if (list) name = name[..^2];
        for (int i = scope.Owners.Count - 1; i >= 0; i--)
        {
            var owner = scope.Owners[i];
            if (owner == self || !ComponentFields.Of(owner.Type).Parts.TryGetValue(name, out var field)) continue;
            var type = list ? field.ItemType : field.Type;
            if (type == null) { templates.Fail(id, $"{owner.Type.Name}.{field.Member.Name} is no list: write id=\"{name}\""); return; }
            if (!list && field.ItemType != null) { templates.Fail(id, $"{owner.Type.Name}.{field.Member.Name} is a list: write id=\"{name}[]\""); return; }
            if (TargetOf(type, node, part) is not { } target)
            {
                templates.Fail(id, $"{owner.Type.Name}.{field.Member.Name} wants a {type.Name}, which <{(id.Parent!.Name.LocalName)}> is not");
                return;
            }
            if (!owner.Given.Add(field) && !list) { templates.Fail(id, $"'{name}' is given twice to {owner.Type.Name}"); return; }
            if (!list) _links.Add(new() { Owner = owner.Part, Field = field, Target = target });
            else if (owner.Lists.TryGetValue(field, out var items)) items.Add(target);
            else owner.Lists[field] = [target];
            return;
        }
        var names = scope.Owners.SelectMany(o => ComponentFields.Of(o.Type).Parts.Values).Where(f => !f.Type.IsValueType).Select(f => f.Name);
        templates.Fail(id, $"no component around has a [SceneField] '{name}'{Suggestion.For(name, names)}");
    }

    /// <summary>The object, its rectangle, or the first component on it that fits the type, the element's own first.</summary>
    Template.Target? TargetOf(Type type, int node, int part)
    {
        if (type == typeof(SceneObject)) return new(node, -1, false);
        if (type == typeof(RectTransform)) return new(node, -1, true);
        if (part >= 0 && type.IsAssignableFrom(_parts[part].Type)) return new(node, part, false);
        for (int i = _nodes[node].FirstPart; i < _nodes[node].FirstPart + _nodes[node].Parts; i++)
            if (type.IsAssignableFrom(_parts[i].Type)) return new(node, i, false);
        return null;
    }

    void Close(Owner owner)
    {
        foreach (var (field, items) in owner.Lists) _links.Add(new() { Owner = owner.Part, Field = field, Items = [.. items] });
        foreach (var (field, objects) in owner.Plain) _links.Add(new() { Owner = owner.Part, Field = field, Plain = PlainObjects.Value(field, objects) });
        var node = _nodes[owner.Node];
        foreach (var field in ComponentFields.Of(owner.Type).Parts.Values)
        {
            if (owner.Given.Contains(field)) continue;
            if (field.Type.IsSubclassOf(typeof(Component)))
            {
                // Not named: the only component of that class beside it.
                var beside = Enumerable.Range(node.FirstPart, node.Parts).Where(i => i != owner.Part && field.Type.IsAssignableFrom(_parts[i].Type)).ToList();
                if (beside.Count == 1)
                {
                    _links.Add(new() { Owner = owner.Part, Field = field, Target = new(owner.Node, beside[0], false) });
                    continue;
                }
            }
            if (field.Required) templates.Fail(owner.At, $"{owner.Type.Name}.{field.Member.Name} is not set: give an element id=\"{field.Id}\"");
        }
    }
}
