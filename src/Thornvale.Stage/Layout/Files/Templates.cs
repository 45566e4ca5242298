using System.Reflection;
using System.Xml.Linq;

namespace Thornvale.Stage;

/// <summary>
/// All layout files of the game, by name. Each is read once, when it is first asked for.
/// An element is a component class, or another file, whose root takes the element's attributes. Any thread may ask.
/// </summary>
public sealed class Templates
{
    readonly Lock _reading = new();
    readonly LayoutFiles _files = new();
    readonly Dictionary<string, Template> _loaded = [];
    readonly Dictionary<string, Type> _components = [];
    readonly List<string> _loading = [];
    readonly AttributeValues _values;
    List<LayoutError>? _errors;
    /// <summary>How many threads need a file now.</summary>
    int _waiting;

    /// <param name="assemblies">Where component classes and layout files are; the engine's own are always there.</param>
    public Templates(IAssets? assets, params IEnumerable<Assembly> assemblies)
    {
        _values = new(this, assets);
        foreach (var assembly in assemblies.Prepend(typeof(Component).Assembly).Distinct())
        {
            _files.Add(assembly);
            foreach (var type in assembly.GetTypes())
                if (IsComponent(type) && !_components.TryAdd(type.Name, type))
                    throw new InvalidOperationException($"two components are named {type.Name}: {_components[type.Name]} and {type}");
        }
    }

    /// <summary>Whether layout files can name it.</summary>
    public static bool IsComponent(Type type) => !type.IsAbstract && !type.IsGenericTypeDefinition && type.IsSubclassOf(typeof(Component));

    public IEnumerable<string> Names => _files.Names;
    public bool Has(string name) => _files.Has(name);

    /// <summary>A file takes the place of the one with its name that was built in.</summary>
    public void Replace(string path)
    {
        lock (_reading)
        {
            _files.Replace(path);
            _loaded.Clear();
        }
    }

    /// <summary>Files from a folder take the place of those that were built in, so that a screen can be tuned without a build.</summary>
    public void AddFolder(string folder)
    {
        foreach (string file in Directory.EnumerateFiles(folder, "*.xml", SearchOption.AllDirectories))
            if (!Path.GetRelativePath(folder, file).Split(Path.DirectorySeparatorChar).Any(part => part is "bin" or "obj")) Replace(file);
    }

    public Template Get(string name)
    {
        Interlocked.Increment(ref _waiting);
        try
        {
            lock (_reading)
            {
                if (_loaded.TryGetValue(name, out var known)) return known;
                if (!_files.Has(name)) throw new KeyNotFoundException($"there is no layout file {name}.xml{Suggestion.For(name, _files.Names)}");
                Enter(name);
                try { return _loaded[name] = new TemplateBuilder(this).Build(name); }
                finally { Leave(); }
            }
        }
        finally { Interlocked.Decrement(ref _waiting); }
    }

    /// <summary>
    /// Reads files in the background that somebody will soon ask for. Who needs another one now comes first. It takes long, and has a thread of its own: on a
    /// computer with two processors the pool has two threads, and all that is quick would wait for one of them.
    /// </summary>
    public void Prepare(IEnumerable<string> names) => new Thread(() =>
    {
        try
        {
            foreach (var name in names.Where(Has))
            {
                while (Volatile.Read(ref _waiting) > 0) Thread.Sleep(1);
                Get(name);
            }
        }
        catch (Exception) { /* whoever asks for it hears of it */ }
    })
    {
        IsBackground = true, Name = "layouts",
    }.Start();

    /// <summary>Every mistake in these files. Assets that cannot be asked for count as there.</summary>
    /// <param name="textKeys">All keys of texts; null when they are not known.</param>
    public IReadOnlyList<LayoutError> Check(IEnumerable<string> names, IReadOnlySet<string>? textKeys = null)
    {
        var errors = _errors = [];
        TextKeys = textKeys;
        foreach (string name in names)
            try { Get(name); }
            catch (LayoutException e) { errors.Add(e.Error); }
            catch (Exception e) { errors.Add(new(_files.PathOf(name), 1, 1, e.Message)); }
        _errors = null;
        _loaded.Clear();
        return [.. errors.Distinct()];
    }

    internal bool Checks => _errors != null;
    internal IReadOnlySet<string>? TextKeys { get; private set; }
    internal AttributeValues Values => _values;
    /// <summary>The class that layout files mean by a name.</summary>
    public Type? Component(string name) => _components.GetValueOrDefault(name);
    internal IEnumerable<string> ElementNames => [.. _files.Names, .. _components.Keys, "Node", "Slot"];
    internal XElement Root(string name) => _files.Root(name);

    /// <summary>What an attribute says, for a member.</summary>
    internal object? Read(XAttribute a, ComponentField field)
    {
        if (field.IsTextKey && TextKeys is { } keys && !keys.Contains(a.Value)) Fail(a, $"there is no text '{a.Value}'{Suggestion.For(a.Value, keys)}");
        try { return _values.Convert(a.Value, field.Type); }
        catch (Exception e) when (e is FormatException or KeyNotFoundException or OverflowException)
        {
            Fail(a, $"{a.Name}=\"{a.Value}\": {e.Message}");
            return null;
        }
    }

    /// <summary>Files may not contain each other.</summary>
    internal void Enter(string name)
    {
        if (_loading.Contains(name)) throw new InvalidOperationException($"layout files contain each other: {string.Join(" > ", _loading)} > {name}");
        _loading.Add(name);
    }
    internal void Leave() => _loading.RemoveAt(_loading.Count - 1);

    internal void Fail(XObject at, string message)
    {
        var error = LayoutFiles.Error(at, message);
        if (_errors == null) throw new LayoutException(error);
        _errors.Add(error);
    }
}
