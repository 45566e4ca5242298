using System.Collections.Concurrent;

namespace Thornvale.Stage;

/// <summary>The assets of a set of open bundles, of every kind that has an <see cref="IAssetReader"/>. Any thread may ask.</summary>
public sealed class Assets(ILog log) : IAssets, IDisposable
{
    readonly Dictionary<Type, IAssetReader> _readers = typeof(Assets).Assembly.GetTypes().Where(t => !t.IsAbstract && t.IsAssignableTo(typeof(IAssetReader)))
        .Select(t => (IAssetReader)Activator.CreateInstance(t)!).ToDictionary(r => r.Type);
    readonly ConcurrentDictionary<(Type, string), object?> _loaded = [], _missing = [];
    volatile Bundle[] _bundles = [];

    /// <summary>Adds a bundle. What was missing before is looked for again.</summary>
    public void Add(Bundle bundle)
    {
        _bundles = [.. _bundles, bundle];
        _missing.Clear();
    }

    /// <summary>Opens every bundle of a folder whose name begins with the text.</summary>
    public void AddFolder(string folder, string beginning = "local")
    {
        foreach (var file in Directory.EnumerateFiles(folder, beginning + "_*").Order(StringComparer.Ordinal)) Add(Bundle.Open(file));
    }

    public object? Get(Type type, string name)
    {
        var key = (type, name);
        if (_loaded.TryGetValue(key, out var asset) || _missing.TryGetValue(key, out asset)) return asset;
        var reader = Reader(type);
        if (Array.Find(_bundles, b => b.Has(reader.Kind, name)) is { } bundle) return _loaded.GetOrAdd(key, _ => reader.Read(bundle, name));
        if (_missing.TryAdd(key, reader.StandIn(name))) log.Warn($"There is no {reader.Kind} named '{name}'");
        return _missing[key];
    }

    public bool Has(Type type, string name) => Array.Exists(_bundles, b => b.Has(Reader(type).Kind, name));

    public IEnumerable<string> Names(Type type) => _bundles.SelectMany(b => b.Names(Reader(type).Kind));

    IAssetReader Reader(Type type) => _readers.GetValueOrDefault(type) ?? throw new ArgumentException($"no assets have the type {type.Name}");

    public void Dispose()
    {
        foreach (var bundle in _bundles) bundle.Dispose();
    }
}
