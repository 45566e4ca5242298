using System.Text.Json;

namespace Thornvale.Client.Services.Bundles;

/// <summary>Tells which bundle holds an asset. The content build writes the map, and it ships with the program.</summary>
public sealed class AssetBundleMap(BundleFolders folders, ILog log)
{
    public const string PREFIX_SPRITE = "sprite", PREFIX_PREFAB = "prefab";

    Dictionary<string, string>? _map;

    public bool Ready => _map != null;

    /// <summary>The file comes with the program and does not change.</summary>
    public void Initialize()
    {
        if (Ready) return;
        var file = Path.Combine(folders.Program, "AssetBundleMap.json");
        if (!File.Exists(file))
        {
            log.Error("AssetBundleMap.json not found! Make sure to generate it first: Assets -> Generate AssetBundleMap");
            return;
        }
        try { _map = JsonSerializer.Deserialize<Dictionary<string, string>>(File.ReadAllBytes(file)); }
        catch (JsonException e) { throw new InvalidDataException($"{file}: {e.Message}", e); }
    }

    public bool HasSprite(string assetName) => HasAsset(assetName, PREFIX_SPRITE);
    public bool HasPrefab(string assetName) => HasAsset(assetName, PREFIX_PREFAB);
    public bool HasAsset(string assetName, string prefix) => IsReady() && _map!.ContainsKey($"{prefix}:{assetName}");

    public string? GetBundleSprite(string assetName) => GetBundle(assetName, PREFIX_SPRITE);
    public string? GetBundlePrefab(string assetName) => GetBundle(assetName, PREFIX_PREFAB);

    public string? GetBundle(string assetName, string prefix)
    {
        if (!IsReady()) return null;
        if (_map!.TryGetValue($"{prefix}:{assetName}", out var bundle)) return bundle;
        log.Error($"AssetBundle for '{assetName}' ({prefix}) not found!");
        return null;
    }

    bool IsReady()
    {
        if (!Ready) log.Error("AssetBundleMapper not initialized!");
        return Ready;
    }
}
