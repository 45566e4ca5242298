using System.Collections.Concurrent;

namespace Thornvale.Stage;

/// <summary>The assets of a set of open bundles, of every kind that has an <see cref="IAssetReader"/>. Any thread may ask.</summary>
public sealed class Assets(ILog log) : IAssets, IDisposable
{
    readonly ConcurrentDictionary<(Type, string), object?> _loaded = [], _missing = [];
    volatile Bundle[] _bundles = [];
    /// <summary>The game ends, while layout files may still be read in the background: nothing is missing then.</summary>
    volatile bool _isClosed;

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
        var reader = AssetReaders.For(type);
        if (Array.Find(_bundles, b => b.Has(reader.Kind, name)) is { } bundle) return _loaded.GetOrAdd(key, _ => reader.Read(bundle, name));
        if (_missing.TryAdd(key, reader.StandIn(name)) && !_isClosed) log.Warn($"There is no {reader.Kind} named '{name}'");
        return _missing[key];
    }

    public bool Has(Type type, string name) => Array.Exists(_bundles, b => b.Has(AssetReaders.For(type).Kind, name));

    public IEnumerable<string> Names(Type type) => _bundles.SelectMany(b => b.Names(AssetReaders.For(type).Kind));

    public void Dispose()
    {
        _isClosed = true;
        foreach (var bundle in _bundles) bundle.Dispose();
    }
}
