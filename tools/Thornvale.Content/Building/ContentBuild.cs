using System.Collections.Concurrent;
using System.Security.Cryptography;
using System.Text.Json;

namespace Thornvale.Content.Building;

/// <summary>
/// Makes every asset that is not in the cache yet, on all cores, and packs the bundles. The output folder holds the bundles under their
/// name, "_" and their hash, the manifest bundle and the map that says which bundle has an asset.
/// </summary>
public static class ContentBuild
{
    public const string Manifest = "manifest", Map = "AssetBundleMap.json";

    static readonly JsonSerializerOptions Json = new(JsonSerializerDefaults.Web) { WriteIndented = true };

    /// <summary>How many assets were made and how many bundles were written.</summary>
    public sealed record Result(int Assets, int Made, int Bundles, int Written);

    /// <summary>What the manifest says about a bundle: its file name, its hash, the SHA-256 of the file, and the bundles that it needs.</summary>
    public sealed record Entry(string Name, string Hash, string Checksum, string[] Dependencies);

    public static Result Run(IEnumerable<Asset> assets, AssetCache cache, string output)
    {
        Directory.CreateDirectory(output);
        var bundles = assets.GroupBy(a => a.Bundle).OrderBy(b => b.Key, StringComparer.Ordinal).Select(b => new Planned(b.Key, [.. b])).ToList();
        var changed = bundles.Where(b => !File.Exists(Path.Combine(output, b.FileName))).ToList();
        var made = Make(cache, changed.SelectMany(b => b.Assets));
        Parallel.ForEach(changed, b => BundleFile.Write(Path.Combine(output, b.FileName), b.Assets.Select(a => (a, made[a]))));

        var entries = bundles.AsParallel().AsOrdered().Select(b => new Entry(b.FileName, b.Hash, Checksum(Path.Combine(output, b.FileName)), [])).ToList();
        var manifest =
            new Asset(Manifest, "data", "AssetBundleManifest", "json", "", () => new(JsonSerializer.SerializeToUtf8Bytes(new { bundles = entries }, Json)));
        BundleFile.Write(Path.Combine(output, Manifest), [(manifest, manifest.Make())]);
        File.WriteAllBytes(Path.Combine(output, Map), JsonSerializer.SerializeToUtf8Bytes(MapOf(bundles.SelectMany(b => b.Assets)), Json));
        HashSet<string> current = [Manifest, Map, .. bundles.Select(b => b.FileName)];
        foreach (var old in Directory.EnumerateFiles(output).Where(f => !current.Contains(Path.GetFileName(f)))) File.Delete(old);
        if (cache.MadeCount > 0) cache.Tidy();
        return new(bundles.Sum(b => b.Assets.Count), cache.MadeCount, bundles.Count, changed.Count);
    }

    static string Checksum(string file)
    {
        using var stream = File.OpenRead(file);
        return Convert.ToHexStringLower(SHA256.HashData(stream));
    }

    /// <summary>A bundle as the recipes want it. Its hash stands for the content of all its assets.</summary>
    sealed record Planned(string Name, List<Asset> Assets)
    {
        public string Hash { get; } = Workshop.Hash(string.Join('\n', Assets.Select(a => $"{a.Path} {a.Key}")));
        public string FileName => $"{Name}_{Hash}";
    }

    /// <summary>Makes the assets on all cores, or takes them from the cache.</summary>
    public static ConcurrentDictionary<Asset, Made> Make(AssetCache cache, IEnumerable<Asset> assets)
    {
        var made = new ConcurrentDictionary<Asset, Made>(ReferenceEqualityComparer.Instance);
        var errors = new ConcurrentBag<string>();
        Parallel.ForEach(Partitioner.Create(assets, EnumerablePartitionerOptions.NoBuffering), asset =>
        {
            try { made[asset] = cache.Get(asset); }
            catch (ContentException e) { errors.Add(e.Message); }
        });
        return errors.IsEmpty ? made : throw new ContentException(string.Join('\n', errors.Order()));
    }

    /// <summary>Every asset that the recipes describe.</summary>
    public static List<Asset> List(Workshop workshop)
    {
        var sources = typeof(IAssetSource).Assembly.GetTypes().Where(t => !t.IsAbstract && t.IsAssignableTo(typeof(IAssetSource)))
            .OrderBy(t => t.Name, StringComparer.Ordinal);
        var assets = sources.SelectMany(t => ((IAssetSource)Activator.CreateInstance(t)!).List(workshop)).ToList();
        var twice = assets.GroupBy(a => (a.Kind, a.Name)).Where(g => g.Count() > 1).Select(g => $"{g.Key.Kind} {g.Key.Name}").ToList();
        return twice.Count == 0 ? assets : throw new ContentException($"made by more than one recipe: {string.Join(", ", twice)}");
    }

    /// <summary>Pictures and strips are sprites, figures are templates of objects, everything else is a data asset.</summary>
    static SortedDictionary<string, string> MapOf(IEnumerable<Asset> assets) => new(assets.ToDictionary(
        a => $"{a.Kind switch { "sprite" or "strip" => "sprite", "figure" => "prefab", _ => "so" }}:{a.Name}", a => a.Bundle), StringComparer.Ordinal);
}
