/*
 * Turns XML layout files into flat templates and builds scene objects from them. Templates knows
 * the files, component classes and assets by name; Get hands a file to a new TemplateBuilder,
 * which walks the XML, converts attributes for the slots that Accepts finds by reflection, and
 * binds ids to [SceneField] fields. The resulting Template holds arrays that refer to each other
 * by index, and Instantiate replays them. Files and assets must be added before the first Get that
 * needs them. Errors in a file go through Fail, which throws, or collects them while CheckAll
 * runs.
 */
#nullable disable
using System.Globalization;
using System.Linq.Expressions;
using System.Numerics;
using System.Reflection;
using System.Xml;
using System.Xml.Linq;
using SkiaSharp;
namespace Thornvale.Stage;

/// <summary>
/// A field that the layout file fills. References (components, objects, assets) must be given unless Optional;
/// plain values keep the default written in the class when the file does not name them.
/// </summary>
[AttributeUsage(AttributeTargets.Field)]
public sealed class SceneFieldAttribute : Attribute { public bool Optional; }

/// <summary>
/// Equality by value matters here: a nested file is walked again for each element that uses it, so
/// one mistake can be reported several times, and CheckAll drops the repeats with Distinct.
/// </summary>
public sealed record LayoutError(string File, int Line, int Column, string Message)
{
    /// <summary>The form that MSBuild and editors turn into a link.</summary>
    public override string ToString() => $"{File}({Line},{Column}): error STAGE: {Message}";
}
public sealed class LayoutException(LayoutError error) : Exception(error.ToString());

/// <summary>All layout files of the game, by name. The element name is a template or a component class.</summary>
public sealed class Templates
{
    /// <summary>
    /// Maps the file name without folder and extension to the full path.
    /// </summary>
    readonly Dictionary<string, string> _files = new();
    readonly Dictionary<string, Template> _loaded = new();
    /// <summary>
    /// Parsed roots are shared by all templates that nest the file, so a builder may read them but
    /// must not change them.
    /// </summary>
    readonly Dictionary<string, XElement> _parsed = new();
    readonly Dictionary<string, Type> _types = new();
    /// <summary>
    /// The key holds the type given to AddAsset, and Convert looks up the exact type of the slot:
    /// an asset added under a derived type is not found for a field of its base type.
    /// </summary>
    readonly Dictionary<(Type, string), object> _assets = new();
    /// <summary>
    /// Names whose Get is still running, outermost first.
    /// </summary>
    readonly List<string> _loading = new();
    /// <summary>When set, errors are collected here instead of thrown.</summary>
    public List<LayoutError> Errors;

    public Templates(params Assembly[] assemblies)
    {
        // The assembly of Component is put in front in any case; Distinct keeps a caller who
        // passes it too from running into the check for equal names. Classes go by their short
        // name, so two namespaces cannot both offer the same one.
        foreach (var a in assemblies.Prepend(typeof(Component).Assembly).Distinct())
            foreach (var t in a.GetTypes())
                if (!t.IsAbstract && !t.IsGenericTypeDefinition && t.IsSubclassOf(typeof(Component)) && !_types.TryAdd(t.Name, t))
                    throw new InvalidOperationException($"two components are named {t.Name}: {_types[t.Name]} and {t}");
    }

    public IEnumerable<string> Names => _files.Keys;
    /// <summary>
    /// Add throws when two files share a name, even in different subfolders, since the folder is no
    /// part of the name.
    /// </summary>
    public void AddFolder(string folder) { foreach (var f in Directory.EnumerateFiles(folder, "*.xml", SearchOption.AllDirectories)) _files.Add(Path.GetFileNameWithoutExtension(f), f); }
    public void AddAsset<T>(string name, T asset) => _assets[(typeof(T), name)] = asset;
    public bool Knows(string name) => _files.ContainsKey(name);
    public Type Component(string name) => _types.GetValueOrDefault(name);
    internal IEnumerable<string> ElementNames => _files.Keys.Concat(_types.Keys);

    /// <summary>
    /// Builds a file at the first request and returns the same Template from then on. An attribute
    /// whose slot is a Template comes back here through Convert, so a file that reaches itself that
    /// way is found in _loading and fails with the whole chain in the message.
    /// </summary>
    public Template Get(string name)
    {
        if (_loaded.TryGetValue(name, out var t)) return t;
        if (!_files.ContainsKey(name)) throw new KeyNotFoundException($"no layout file {name}.xml; did you mean {Closest(name, _files.Keys)}?");
        if (_loading.Contains(name)) throw new InvalidOperationException($"layout files contain each other: {string.Join(" > ", _loading)} > {name}");
        _loading.Add(name);
        try { return _loaded[name] = new TemplateBuilder(this).Build(name); } finally { _loading.Remove(name); }
    }

    internal XElement Parse(string name)
    {
        if (_parsed.TryGetValue(name, out var x)) return x;
        try { x = XDocument.Load(_files[name], LoadOptions.SetLineInfo).Root; }
        catch (XmlException e) { throw new LayoutException(new(_files[name], e.LineNumber, e.LinePosition, e.Message)); }
        // Fail climbs to the root to learn which file an element came from, so the path has to
        // hang on the root; the line numbers come from SetLineInfo above.
        x.AddAnnotation(_files[name]);
        return _parsed[name] = x;
    }

    /// <summary>Every file, every error: what the build and one test run.</summary>
    public List<LayoutError> CheckAll()
    {
        Errors = new();
        foreach (var n in _files.Keys)
            try { Get(n); }
            catch (Exception e) { Errors.Add(new(_files[n], 1, 1, e.Message)); }
        // Templates built while errors were being collected may lack nodes or values, so none of
        // them may stay in the cache. Setting Errors to null makes Fail throw again.
        var all = Errors; Errors = null; _loaded.Clear();
        return all.Distinct().ToList();
    }

    /// <summary>
    /// Returns normally while errors are collected, so a caller must itself skip or leave whatever
    /// it cannot use after calling this.
    /// </summary>
    internal void Fail(XObject at, string message)
    {
        var line = (IXmlLineInfo)at; var e = at as XElement ?? at.Parent;
        var error = new LayoutError(e.AncestorsAndSelf().Last().Annotation<string>(), line.LineNumber, line.LinePosition, message);
        if (Errors == null) throw new LayoutException(error);
        Errors.Add(error);
    }

    /// <summary>
    /// Picks the word with the fewest edits, ignoring case; an empty choice gives "nothing", which
    /// still reads well in the messages.
    /// </summary>
    internal static string Closest(string word, IEnumerable<string> among) => among.Distinct().OrderBy(x => Distance(word.ToLowerInvariant(), x.ToLowerInvariant())).FirstOrDefault() ?? "nothing";
    static int Distance(string a, string b)
    {
        // Edit distance with a single row: row[j] is the cost of turning the part of a read so far
        // into the first j letters of b. At the start that is j insertions.
        var row = new int[b.Length + 1]; for (int j = 0; j <= b.Length; j++) row[j] = j;
        // Before row[j] is overwritten, its old value is kept in up and becomes the diagonal of
        // the next column. For "ab" and "b" the row goes from 0 1 to 1 1 to 2 1, so the distance
        // is 1.
        for (int i = 1; i <= a.Length; i++) { int diagonal = row[0]; row[0] = i; for (int j = 1; j <= b.Length; j++) { int up = row[j]; row[j] = Math.Min(Math.Min(row[j] + 1, row[j - 1] + 1), diagonal + (a[i - 1] == b[j - 1] ? 0 : 1)); diagonal = up; } }
        return row[b.Length];
    }

    internal object Convert(string text, Type type)
    {
        // Files must read the same on every machine, so numbers use a decimal point whatever the
        // system's language.
        var c = CultureInfo.InvariantCulture;
        if (type == typeof(string)) return text;
        if (type == typeof(float)) return float.Parse(text, c);
        if (type == typeof(int)) return int.Parse(text, c);
        if (type == typeof(bool)) return bool.Parse(text);
        if (type == typeof(double)) return double.Parse(text, c);
        if (type == typeof(SKColor)) return SKColor.Parse(text);
        if (type.IsEnum) return Enum.Parse(type, text, true);
        // One number serves both axes: "8" becomes (8, 8).
        if (type == typeof(Vector2)) { var n = Numbers(text); return n.Length == 1 ? new Vector2(n[0]) : new Vector2(n[0], n[1]); }
        if (type == typeof(Template)) return Get(text);
        if (_assets.TryGetValue((type, text), out var asset)) return asset;
        throw new FormatException($"there is no {type.Name} named '{text}'; did you mean {Closest(text, _assets.Keys.Where(k => k.Item1 == type).Select(k => k.Item2))}?");
    }
    internal static float[] Numbers(string s) => s.Split(' ', StringSplitOptions.RemoveEmptyEntries).Select(x => float.Parse(x, CultureInfo.InvariantCulture)).ToArray();
}

/// <summary>What a component class accepts from files: [SceneField] fields and public settable properties and fields.</summary>
public sealed class Accepts
{
    /// <summary>
    /// Part marks a [SceneField] field, the kind that an id can fill. Set takes the component and
    /// the value, both as object.
    /// </summary>
    public sealed record Slot(string Name, Type Type, MemberInfo Member, bool Part, bool Required, Action<object, object> Set);
    static readonly Dictionary<Type, Accepts> _all = new();
    public enum Access { Reflection, Compiled }
    /// <summary>
    /// Read when the setters of a class are made; classes already in the cache keep theirs until
    /// Reset.
    /// </summary>
    public static Access Mode = Access.Reflection;

    public readonly Dictionary<string, Slot> Slots = new(StringComparer.OrdinalIgnoreCase);
    public static void Reset() => _all.Clear();
    public static Accepts Of(Type t) => _all.TryGetValue(t, out var a) ? a : _all[t] = new Accepts(t);

    Accepts(Type type)
    {
        // Goes from the class up to, but not including, Component, whose own members thus stay
        // closed to files. Each level is read with DeclaredOnly because reflection does not return
        // the private fields of a base class through the derived one. Add keeps the first of two
        // equal names, so the derived class wins.
        for (var t = type; t != typeof(Component) && t != null; t = t.BaseType)
        {
            foreach (var f in t.GetFields(BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly))
            {
                var part = f.GetCustomAttribute<SceneFieldAttribute>();
                if (part == null && (!f.IsPublic || f.IsInitOnly)) continue;
                // A field _title is called "title" in files. Fields come before properties, so a
                // [SceneField] _title takes the slot ahead of a property Title in the same class.
                // Value types and strings are not required, as they have a usable default.
                Add(f.Name.TrimStart('_'), f.FieldType, f, part != null, part is { Optional: false } && !f.FieldType.IsValueType && f.FieldType != typeof(string));
            }
            foreach (var p in t.GetProperties(BindingFlags.Instance | BindingFlags.Public | BindingFlags.DeclaredOnly))
                if (p.SetMethod is { IsPublic: true }) Add(p.Name, p.PropertyType, p, false, false);
        }
    }
    void Add(string name, Type type, MemberInfo m, bool part, bool required) => Slots.TryAdd(name, new(name, type, m, part, required, Setter(m, type)));

    static Action<object, object> Setter(MemberInfo m, Type type)
    {
        if (Mode != Access.Compiled) return m is FieldInfo f ? f.SetValue : ((PropertyInfo)m).SetValue;
        ParameterExpression o = Expression.Parameter(typeof(object)), v = Expression.Parameter(typeof(object));
        // Compiles the equivalent of (o, v) => ((Declaring)o).Member = (Type)v, which costs time
        // once per member and then spares each call the reflection.
        return Expression.Lambda<Action<object, object>>(Expression.Assign(Expression.MakeMemberAccess(Expression.Convert(o, m.DeclaringType), m), Expression.Convert(v, type)), o, v).Compile();
    }
}

/// <summary>A layout file ready to be instantiated: flat lists, values already converted, nested templates already inlined.</summary>
public sealed class Template
{
    /// <summary>
    /// Parent is an index into Nodes, or -1 for the root, and is smaller than the node's own index.
    /// FirstComponent and Components mark a run in Parts, just as FirstValue and Values of a Part
    /// mark a run in Values.
    /// </summary>
    internal struct Node { public string Name; public int Parent; public RectValues Rect; public bool Inactive; public int FirstComponent, Components; }
    internal struct Part { public Type Type; public int FirstValue, Values; public bool Injected; }
    internal struct Value { public Action<object, object> Set; public object Content; }
    /// <summary>
    /// Fills one field of the part Owner. Without List, a Component of 0 or more wins; otherwise
    /// Node names an object, or as its complement that object's RectTransform: ~3 is -4, and ~-4 is
    /// 3 again. With List, Members holds node indexes for SceneObject and part indexes for other
    /// types.
    /// </summary>
    internal struct Link { public int Owner; public Action<object, object> Set; public int Component, Node; public Type List; public int[] Members; }
    internal Node[] Nodes; internal Part[] Parts; internal Value[] Values; internal Link[] Links;
    /// <summary>
    /// Scratch arrays, kept per thread so that repeated instantiation need not allocate them.
    /// </summary>
    [ThreadStatic] static SceneObject[] _objects; [ThreadStatic] static Component[] _components;

    public string Name { get; internal init; }
    public int ObjectCount => Nodes.Length;

    /// <summary>Builds the objects, fills and injects the components, and only then puts them under the parent (Awake, OnEnable).</summary>
    public SceneObject Instantiate(SceneObject parent, IInjector injector = null)
    {
        // Locals, because an injected constructor or setter may instantiate another template.
        var objects = _objects?.Length >= Nodes.Length ? _objects : new SceneObject[Math.Max(64, Nodes.Length)];
        var components = _components?.Length >= Parts.Length ? _components : new Component[Math.Max(64, Parts.Length)];
        // While this call runs, the arrays are its own: a nested call finds null and allocates.
        // They are handed back at the end, so after an exception the next call simply starts with
        // new ones.
        _objects = null; _components = null;
        // Parents precede their children in Nodes, so objects[n.Parent] already exists when it is
        // needed.
        for (int i = 0; i < Nodes.Length; i++)
        {
            ref var n = ref Nodes[i];
            var o = objects[i] = new SceneObject(n.Name);
            o.Rect.Set(n.Rect);
            if (n.Inactive) o.SetActive(false);
            if (n.Parent >= 0) o.AttachNew(objects[n.Parent]);
            for (int k = n.FirstComponent, e = k + n.Components; k < e; k++)
            {
                ref var p = ref Parts[k];
                var c = components[k] = (Component)Activator.CreateInstance(p.Type);
                // Plain values are set before the component joins its object, and before links and
                // injection.
                for (int v = p.FirstValue, ve = v + p.Values; v < ve; v++) Values[v].Set(c, Values[v].Content);
                o.Add(c);
            }
        }
        // Links wait until all objects exist, because a field usually points to a child, which
        // comes later in the list.
        foreach (ref var l in Links.AsSpan())
            if (l.List == null) l.Set(components[l.Owner], l.Component >= 0 ? components[l.Component] : l.Node >= 0 ? objects[l.Node] : objects[~l.Node].Rect);
            else
            {
                var list = Array.CreateInstance(l.List, l.Members.Length);
                for (int i = 0; i < l.Members.Length; i++) list.SetValue(l.List == typeof(SceneObject) ? objects[l.Members[i]] : components[l.Members[i]], i);
                l.Set(components[l.Owner], list);
            }
        // Runs after the links, so injected code already finds the fields from the file filled.
        if (injector != null) for (int i = 0; i < Parts.Length; i++) if (Parts[i].Injected) injector.Inject(components[i]);
        var root = objects[0];
        // Cleared so that the scratch arrays do not keep a destroyed scene in memory; entries
        // beyond these lengths were not touched.
        Array.Clear(objects, 0, Nodes.Length); Array.Clear(components, 0, Parts.Length);
        _objects = objects; _components = components;
        if (parent != null) root.SetParent(parent);
        return root;
    }
}

/// <summary>Turns a layout file into a Template and checks every name in it.</summary>
sealed class TemplateBuilder(Templates templates)
{
    /// <summary>
    /// These lists only grow and the indexes start at 0, so a builder serves for one Build.
    /// </summary>
    readonly List<Template.Node> _nodes = new(); readonly List<Template.Part> _parts = new(); readonly List<Template.Value> _values = new(); readonly List<Template.Link> _links = new();
    /// <summary>
    /// A stack of the components with [SceneField] fields around the current element, the nearest
    /// last.
    /// </summary>
    readonly List<Owner> _owners = new();
    /// <summary>
    /// Owners below this index lie outside the nested file being walked, and its ids cannot reach
    /// them.
    /// </summary>
    int _floor;
    /// <summary>
    /// At is the element whose attributes count as given for this component: for the root of a
    /// nested template, the element that uses it.
    /// </summary>
    sealed record Owner(int Part, Type Type, int Node, XElement At)
    {
        public readonly HashSet<string> Bound = new(StringComparer.OrdinalIgnoreCase);
        public readonly Dictionary<string, List<int>> Lists = new();
    }

    public Template Build(string name)
    {
        Element(templates.Parse(name), -1, null);
        return new Template { Name = name, Nodes = _nodes.ToArray(), Parts = _parts.ToArray(), Values = _values.ToArray(), Links = _links.ToArray() };
    }

    /// <summary>over: the element that uses this template; its attributes win over the template root's own.</summary>
    void Element(XElement x, int parent, XElement over)
    {
        string name = x.Name.LocalName;
        // At the root of a file the name means a component even if a template is called the same,
        // so Button.xml may start with <Button>. Looked up as a template, it would contain itself
        // without end.
        bool isRoot = x.Parent == null;
        if (!isRoot && templates.Knows(name))
        {   // a nested template: its root takes this element's attributes
            var inner = templates.Parse(name);
            if (x.HasElements) templates.Fail(x, $"<{name}> is a template; it cannot have children here");
            Element(inner, parent, x);
            return;
        }
        int node = _nodes.Count, depth = _owners.Count;
        var type = name == "Node" ? null : templates.Component(name);
        if (type == null && name != "Node") { templates.Fail(x, $"there is no component or template <{name}>; did you mean <{Templates.Closest(name, templates.ElementNames)}>?"); return; }
        _nodes.Add(default);
        var n = new Template.Node { Parent = parent, Rect = RectValues.Default, FirstComponent = _parts.Count, Name = ((over ?? x).Attribute("id")?.Value ?? name) };
        var rest = new List<XAttribute>(); 
        // The template root's attributes come first, without those that the using element names
        // itself, then the latter's. Each name therefore occurs once, and what is no placement
        // goes on to the component.
        foreach (var a in over == null ? x.Attributes() : x.Attributes().Where(a => over.Attribute(a.Name) == null).Concat(over.Attributes()))
            try { if (!RectValue(a, ref n)) rest.Add(a); } catch (Exception e) when (e is FormatException or IndexOutOfRangeException) { templates.Fail(a, $"{a.Name}=\"{a.Value}\": {e.Message}"); }
        // Values of the component, then further components of the same object.
        int part = type == null ? -1 : Component(x, type, rest.Where(a => a.Name != "id"));
        var self = new List<(int, Type, XElement)> { (part, type, over ?? x) };
        foreach (var w in x.Elements("with").Elements())
            if (templates.Component(w.Name.LocalName) is { } wt) self.Add((Component(w, wt, w.Attributes().Where(a => a.Name != "id")), wt, w));
            else templates.Fail(w, $"there is no component <{w.Name}>; did you mean <{Templates.Closest(w.Name.LocalName, templates.ElementNames)}>?");
        // Instantiate reads the components of an object as one unbroken run, so all of them must
        // be added before the first child adds its own.
        n.Components = _parts.Count - n.FirstComponent;
        // Node is a struct, so the finished copy has to be written back before Close reads the
        // component run from it.
        _nodes[node] = n;
        // An id belongs to the nearest component around it that has the field; the ids in a nested file stay in that file.
        foreach (var (p, t, at) in self) if (at.Attribute("id") is { } id && (p == part || !Beside(id, p, t, node, part, type))) Bind(id, p, t, node);
        // The element's own id was bound just above with the old floor, since it belongs to the
        // file that uses the template. From here on, ids inside the nested file see only owners
        // from this node downward.
        int floor = _floor; if (over != null) _floor = depth;
        // Pushed only after the ids were bound, so that a component is not taken for the owner of
        // its own id.
        foreach (var (p, t, at) in self) if (t != null && Accepts.Of(t).Slots.Values.Any(s => s.Part)) _owners.Add(new(p, t, node, at));
        // Beside ran before these owners existed; its fields are marked as given now, or Close
        // would take them for missing.
        foreach (var (p, t, at) in _beside) _owners.Find(o => o.Part == p).Bound.Add(at);
        _beside.Clear();
        foreach (var c in x.Elements()) if (c.Name != "with") Element(c, node, null);
        // Only after all children are walked is it known which fields were left out.
        for (int i = _owners.Count - 1; i >= depth; i--) Close(_owners[i]);
        _owners.RemoveRange(depth, _owners.Count - depth);
        _floor = floor;
    }

    /// <summary>A component in <with> may fill a field of the element's own component.</summary>
    readonly List<(int part, Type type, string name)> _beside = new();
    bool Beside(XAttribute id, int part, Type type, int node, int owner, Type ownerType)
    {
        // On false the caller goes on to Bind, which searches the components further out.
        if (ownerType == null || !Accepts.Of(ownerType).Slots.TryGetValue(id.Value, out var slot) || !slot.Part || !slot.Type.IsAssignableFrom(type)) return false;
        _links.Add(new() { Owner = owner, Set = slot.Set, Component = part, Node = node });
        _beside.Add((owner, ownerType, slot.Name));
        return true;
    }

    int Component(XElement x, Type type, IEnumerable<XAttribute> attributes)
    {
        var slots = Accepts.Of(type).Slots; int first = _values.Count;
        foreach (var a in attributes)
        {
            if (!slots.TryGetValue(a.Name.LocalName, out var slot)) { templates.Fail(a, $"{type.Name} has no field '{a.Name}'; did you mean '{Templates.Closest(a.Name.LocalName, slots.Keys)}'?"); continue; }
            // Converted once, here: all instances of the template receive the same object, and a
            // bad value shows when the file is built. A LayoutException from another file passes
            // through the catch, as it already names its own place.
            try { _values.Add(new() { Set = slot.Set, Content = templates.Convert(a.Value, slot.Type) }); }
            catch (Exception e) when (e is not LayoutException) { templates.Fail(a, $"{type.Name}.{slot.Name} = \"{a.Value}\": {e.Message}"); }
        }
        _parts.Add(new() { Type = type, FirstValue = first, Values = _values.Count - first, Injected = Injection.Fields(type).Length > 0 });
        return _parts.Count - 1;
    }

    void Bind(XAttribute id, int part, Type type, int node)
    {
        // An id "tabs[]" adds its element to the array field "tabs", and many elements may carry
        // it.
        string name = id.Value; bool list = name.EndsWith("[]"); if (list) name = name[..^2];
        for (int i = _owners.Count - 1; i >= _floor; i--)
        {
            var o = _owners[i];
            if (!Accepts.Of(o.Type).Slots.TryGetValue(name, out var slot) || !slot.Part) continue;
            // The element type is null when "[]" is used on a field that is no array, which leads
            // to the error below.
            var want = list ? slot.Type.GetElementType() : slot.Type;
            bool asObject = want == typeof(SceneObject), asRect = want == typeof(RectTransform);
            if (!asObject && !asRect && (want == null || type == null || !want.IsAssignableFrom(type))) { templates.Fail(id, $"{o.Type.Name}.{slot.Member.Name} is a {slot.Type.Name}, but '{id.Value}' is a {type?.Name ?? "Node"}"); return; }
            // A single field takes one id. For a list the name is still recorded, so that Close
            // counts the field as given.
            if (!o.Bound.Add(name) && !list) { templates.Fail(id, $"'{name}' is given twice in {o.Type.Name}"); return; }
            // Members gather in the order of the file and become one link in Close.
            if (list) { if (!o.Lists.TryGetValue(name, out var l)) o.Lists[name] = l = new(); l.Add(asObject ? node : part); }
            else _links.Add(new() { Owner = o.Part, Set = slot.Set, Component = asObject || asRect ? -1 : part, Node = asRect ? ~node : node });
            return;
        }
        // No owner within reach has the field. The message suggests the closest name among the
        // owners that could have been meant.
        var names = _owners.Skip(_floor).SelectMany(o => Accepts.Of(o.Type).Slots.Values).Where(s => s.Part).ToLookup(s => s.Name, s => s.Member.DeclaringType.Name);
        string near = Templates.Closest(name, names.Select(g => g.Key));
        templates.Fail(id, names.Count == 0 ? $"no component around '{name}' has [SceneField] fields" : $"no component around has a [SceneField] field '{name}'; did you mean '{near}' of {names[near].First()}?");
    }

    void Close(Owner o)
    {
        foreach (var (name, members) in o.Lists) { var s = Accepts.Of(o.Type).Slots[name]; _links.Add(new() { Owner = o.Part, Set = s.Set, List = s.Type.GetElementType(), Members = members.ToArray() }); }
        var n = _nodes[o.Node];
        foreach (var s in Accepts.Of(o.Type).Slots.Values)
        {
            // A field counts as given by an id or by an attribute; the rest are filled from the
            // same object or reported.
            if (!s.Part || o.Bound.Contains(s.Name) || HasValue(o.At, s.Name)) continue;
            if (s.Type.IsSubclassOf(typeof(Component)))
            {   // not named: the one component of that class on the same object
                // The component itself is left out. With two or more candidates there is no
                // telling which is meant, so nothing is linked and a required field is reported.
                var same = Enumerable.Range(n.FirstComponent, n.Components).Where(i => i != o.Part && s.Type.IsAssignableFrom(_parts[i].Type)).ToList();
                if (same.Count == 1) { _links.Add(new() { Owner = o.Part, Set = s.Set, Component = same[0] }); continue; }
            }
            if (s.Required) templates.Fail(o.At, $"{o.Type.Name}.{s.Member.Name} ({s.Type.Name}) is not set: give an element id=\"{s.Name}\"");
        }
    }
    /// <summary>
    /// For an element that uses a template, the attributes on that template's root count too. The
    /// test for a parent ends the search at a root, whose name is a component even if a file shares
    /// it.
    /// </summary>
    bool HasValue(XElement at, string name) =>
        at.Attributes().Any(a => a.Name.LocalName.Equals(name, StringComparison.OrdinalIgnoreCase)) || at.Parent != null && templates.Knows(at.Name.LocalName) && HasValue(templates.Parse(at.Name.LocalName), name);

    /// <summary>
    /// Returns true when the attribute belongs to the object itself and is used up here; on false
    /// it is looked up among the component's slots.
    /// </summary>
    static bool RectValue(XAttribute a, ref Template.Node n)
    {
        ref var r = ref n.Rect;
        Vector2 V() { var f = Templates.Numbers(a.Value); return f.Length == 1 ? new(f[0]) : new(f[0], f[1]); }
        switch (a.Name.LocalName)
        {
            case "at": Place(a.Value, ref r); return true;
            case "pivot": r.Pivot = V(); return true;
            case "scale": r.Scale = V(); return true;
            case "rotation": r.Rotation = Templates.Numbers(a.Value)[0]; return true;
            case "active": n.Inactive = !bool.Parse(a.Value); return true;
            default: return false;
        }
    }

    /// <summary>
    /// "corner x y w h": a fixed size at a corner, edge or the center, x right and y up from there.
    /// "fill [l t r b]": the parent's rectangle less insets. "wide-top l r y h" (also -bottom, -center): full width, fixed height.
    /// </summary>
    static void Place(string text, ref RectValues r)
    {
        int space = text.IndexOf(' '); string word = space < 0 ? text : text[..space]; var n = space < 0 ? [] : Templates.Numbers(text[space..]);
        if (word == "fill")
        {
            var i = n.Length switch { 0 => new float[4], 1 => [n[0], n[0], n[0], n[0]], 4 => n, _ => throw new FormatException("fill takes no number, one, or left top right bottom") };
            r.AnchorMin = Vector2.Zero; r.AnchorMax = Vector2.One;
            // Size is relative to the parent, so insets make it negative: "fill 10 20 30 40" gives
            // a size of (-40, -60) and a position of (-10, 10), half the difference between
            // opposite sides.
            r.Size = new(-i[0] - i[2], -i[1] - i[3]); r.Position = new((i[0] - i[2]) / 2, (i[3] - i[1]) / 2);
            return;
        }
        if (n.Length != 4) throw new FormatException($"{word} takes four numbers");
        bool wide = word.StartsWith("wide-"); if (wide) word = word[5..];
        // A part that is not named lies in the middle: "topleft" is (0, 1), "top" is (.5, 1) and
        // "center" is (.5, .5).
        float x = word.EndsWith("left") ? 0 : word.EndsWith("right") ? 1 : .5f, y = word.StartsWith("top") ? 1 : word.StartsWith("bottom") ? 0 : .5f;
        // Whatever is left after the known words are removed is a mistake, such as the "x" in
        // "topx".
        if (word.Replace("top", "").Replace("bottom", "").Replace("left", "").Replace("right", "").Replace("center", "") is { Length: > 0 }) throw new FormatException($"'{word}' is no place; use top, bottom, left, right, topleft ... center, fill or wide-");
        // Left and right insets work as in fill: "wide-top 10 20 0 50" is 30 narrower than the
        // parent, moved by -5, and 50 high.
        if (wide) { r.AnchorMin = new(0, y); r.AnchorMax = new(1, y); r.Pivot = new(.5f, y); r.Size = new(-n[0] - n[1], n[3]); r.Position = new((n[0] - n[1]) / 2, n[2]); }
        else { r.AnchorMin = r.AnchorMax = r.Pivot = new(x, y); r.Position = new(n[0], n[1]); r.Size = new(n[2], n[3]); }
    }
}
