using System.Text.Json;
using Thornvale.Core.Net;

namespace Thornvale.Client.Services.Bundles;

/// <summary>
/// Owns the asset bundles. It knows them from the manifest, downloads them in the background, loads what somebody asks for, and
/// unloads a bundle soon after its last user let go. Ask <see cref="AssetBundleMap"/> which bundle has an asset.
/// </summary>
public sealed class AssetBundleManager : IInitialize, ITick, IDisposable
{
    const float _KEEP_UNUSED_BUNDLES_TIME = .5f;

    readonly BundleStorage _storage;
    readonly BundleFolders _folders;
    readonly NetworkReachabilityHelper _reachability;
    readonly MainLoop _loop;
    readonly ILog _log;
    readonly BundleDownloads _downloads;
    List<BundleDesc> _bundles = [];
    bool _readingManifest, _disposed;

    public AssetBundleManager(BundleStorage storage, BundleFolders folders, NetworkReachabilityHelper reachability, MainLoop loop, ILog log)
    {
        (_storage, _folders, _reachability, _loop, _log) = (storage, folders, reachability, loop, log);
        _downloads = new(this, storage, log);
    }

    /// <summary>The mirrors of the content server, the first one first. Without any there is only what was installed with the program.</summary>
    public List<string> StaticAssetBundlesPrefixes { get; set; } = [];
    /// <summary>Holds new downloads in the background back. Lifting it also tries again what could not be had from any mirror.</summary>
    public bool PauseDownloading
    {
        get;
        set
        {
            field = value;
            if (!value) _downloads.TryAgain();
        }
    }

    public int MaxParallelDownloads { get; set; } = 4;
    /// <summary>The content server has told which bundles there are.</summary>
    public bool ManifestReady { get; private set; }
    public bool UnrecoverableFailure => _downloads.UnrecoverableFailure;

    /// <summary>A downloaded bundle is on this computer.</summary>
    public event Action<BundleDesc>? BundleCached;

    /// <summary>Something is fetched in the background.</summary>
    public bool Downloading => _downloads.Slots.Count > 0;

    public bool Busy => _readingManifest || _bundles.Exists(bundle => bundle.Busy);

    public float GetDownloadSpeed() => _downloads.Speed;

    public void Initialize() => _reachability.ReachableChanged += NetworkReachabilityChanged;

    public void Tick(float dt)
    {
        UnloadUnusedBundles(_loop.UnscaledDelta);
        _downloads.Tick(_bundles, _loop.UnscaledDelta);
    }

    public void Dispose()
    {
        _disposed = true;
        _reachability.ReachableChanged -= NetworkReachabilityChanged;
        foreach (var bundle in _bundles) bundle.Bundle?.Dispose();
    }

    /// <summary>Reads which bundles there are. Read again, it keeps what is loaded.</summary>
    public async Task<bool> LoadManifestAsync(CancellationToken token = default)
    {
        _readingManifest = true;
        try
        {
            for (var mirror = 0; mirror < Mirrors; mirror++)
            {
                var uri = ManifestUri(mirror);
                using var manifest = await DownloadBundleAsync(uri, null, token);
                if (manifest != null && ReadManifest(manifest)) return true;
                _log.Error($"LoadManifest failed!! :{uri}");
            }
            return false;
        }
        finally { _readingManifest = false; }
    }

    /// <summary>Whether everything more urgent than this priority is there.</summary>
    public bool BundlesReady(int requiredBelow) => ManifestReady && !_bundles.Exists(bundle => bundle.Priority < requiredBelow && bundle.RequireDownload);

    /// <summary>
    /// How many bundles are missing of those that are more urgent than this priority. What is on its way counts as the part that still has to come.
    /// </summary>
    public float CountMissing(int requiredBelow) => _bundles.Count(bundle => bundle.Priority < requiredBelow && bundle.RequireDownload)
        - _downloads.Slots.Where(slot => slot.BundleDesc.Priority < requiredBelow && slot.GetTotalSize() > 0)
            .Sum(slot => (float)slot.GetDownloadedSize() / slot.GetTotalSize());

    /// <summary>Keeps a whole bundle loaded until <see cref="ReleaseBundle"/>.</summary>
    public async Task HoldBundle(string bundleName, object holder, CancellationToken token = default)
    {
        if (FindBundleByName(bundleName) is { } bundle && await WaitFor(bundle, token)) bundle.Acquire(holder, bundleName);
    }

    public void ReleaseBundle(string bundleName, object holder) => FindBundleByName(bundleName)?.Release(holder, bundleName);

    /// <summary>Loads an asset, which stays until <see cref="UnloadAsset"/>. Nothing when there is none of this name and type, or when cancelled.</summary>
    public async Task<T?> LoadAssetAsync<T>(string? bundleName, string assetName, object owner, CancellationToken token = default) where T : class
    {
        if (bundleName == null || FindBundleByName(bundleName) is not { } bundle) return null;
        bundle.UnusedTime = 0;
        bundle.LoadRequestsCount++;
        try
        {
            if (!await WaitFor(bundle, token) || bundle.Bundle == null) return null;
            var asset = AssetOf(bundle, assetName);
            while (asset.LoadingState != LoadingState.READY)
            {
                if (token.IsCancellationRequested) return null;
                if (asset.LoadingState == LoadingState.UNLOADED) PrepareAssetAsync<T>(bundle.Bundle, asset, assetName).Forget();
                await _loop.NextFrame(); // also when it was read at once: callers can rely on it
            }
            if (asset.Asset is Sprite picture) await Sprite.DecodeAhead([picture]); // its pixels may have gone meanwhile
            if (token.IsCancellationRequested || asset.Asset is not T loaded) return null;
            asset.Acquire(owner, bundleName, assetName);
            return loaded;
        }
        finally { bundle.LoadRequestsCount--; }
    }

    public void UnloadAsset(string? bundleName, string assetName, object owner)
    {
        if (bundleName == null || FindBundleByName(bundleName) is not { } bundle) return;
        if (bundle.Assets.TryGetValue(assetName, out var asset)) asset.Release(owner, bundleName, assetName);
        else _log.Error($"Asset {assetName} not found in {bundleName}");
    }

    public bool GetDownloadSlotStats(int index, out int downloadedSize, out int totalSize, out string name)
    {
        var slot = _downloads.Slots.ElementAtOrDefault(index);
        (downloadedSize, totalSize, name) = (slot?.GetDownloadedSize() ?? 0, slot?.GetTotalSize() ?? 0, slot?.BundleDesc.Name ?? "");
        return slot?.BundleDesc.LoadingState == LoadingState.DOWNLOADING;
    }

    public IEnumerable<AssetBundleStats> GetStats() =>
        _bundles.Where(bundle => bundle.Type != BundleType.OLD_STYLE_REMOTE).Select(bundle => new AssetBundleStats(
        GetUndecoratedName(bundle.Name), bundle.LoadingState == LoadingState.READY, bundle.LoadingState is LoadingState.DOWNLOADING or LoadingState.LOADING,
        bundle.Assets.Count, bundle.Holders.Count));

    /// <summary>Writes into the log who uses a bundle.</summary>
    public void DebugDumpDetails(string bundleName)
    {
        if (_bundles.Find(b => GetUndecoratedName(b.Name) == bundleName) is not { } bundle)
        {
            _log.Error($"Bundle '{bundleName}' not found!");
            return;
        }
        _log.Info($"Bundle '{bundle.Name}' details:\n  holds: {bundle.Holders.Count}, refs: {bundle.Assets.Count}, deps: {bundle.Dependencies.Count}");
        foreach (var holder in bundle.Holders) _log.Info($"Holder: {holder}");
        foreach (var (name, asset) in bundle.Assets)
        {
            _log.Info($"Asset: {name} ({asset.Asset}) used: {asset.Used}");
            foreach (var owner in asset.Owners) _log.Info($"  Owner: {owner}");
        }
        foreach (var dependency in bundle.Dependencies) _log.Info($"Dependency: {dependency}");
    }

    /// <summary>The name without its kind and its hash.</summary>
    public static string GetUndecoratedName(string name)
    {
        var start = BundleTypeFromName(name) switch { BundleType.LOCAL => "local_".Length, BundleType.REMOTE => "remote_".Length, _ => 0 };
        var end = name.LastIndexOf('_');
        return end >= start ? name[start..end] : name[Math.Min(start, name.Length)..];
    }

    public static BundleType BundleTypeFromName(string name) =>
        name.StartsWith("local", StringComparison.Ordinal)
            ? BundleType.LOCAL
            : name.StartsWith("remote", StringComparison.Ordinal) ? BundleType.REMOTE
            : BundleType.OLD_STYLE_REMOTE;

    public static int GetPriority(string name) => AssetBundlePriorityHelper.GetPriority(GetUndecoratedName(name));

    /// <summary>What is installed is opened there, whatever its address.</summary>
    internal Uri BundleUri(string name, int mirror) => mirror >= StaticAssetBundlesPrefixes.Count
        ? new(Path.GetFullPath(Path.Combine(_folders.Program, name)))
        : new($"{StaticAssetBundlesPrefixes[mirror]}{Utility.GetPlatformOutputPath()}/{name}");

    int Mirrors => Math.Max(1, StaticAssetBundlesPrefixes.Count);

    Uri ManifestUri(int mirror) =>
        BundleUri(StaticAssetBundlesPrefixes.Count == 0 ? "manifest" : $"{Utility.GetPlatformName()}_{BuildVersion.AssetBundleVersion}", mirror);

    void NetworkReachabilityChanged(bool reachable) => _downloads.ReachabilityChanged(reachable);

    sealed record Manifest(Manifest.Entry[] Bundles)
    {
        public sealed record Entry(string Name, string Hash, string Checksum, string[] Dependencies);
    }

    bool ReadManifest(Bundle manifest)
    {
        try
        {
            var entries = JsonSerializer.Deserialize<Manifest>(manifest.Read("data", "AssetBundleManifest"), JsonSerializerOptions.Web)!.Bundles;
            // The names become names of files.
            if (Array.Find(entries, e => Path.GetFileName(e.Name) != e.Name || !e.Name.EndsWith("_" + e.Hash, StringComparison.Ordinal)) is { } wrong)
                throw new InvalidDataException($"'{wrong.Name}' is no name of a bundle");
            var known = _bundles.ToDictionary(bundle => bundle.Name);
            _bundles = [.. entries.Select(e => known.GetValueOrDefault(e.Name) ?? new(_log)
            {
                Name = e.Name, Hash = e.Hash, Checksum = e.Checksum, Dependencies = e.Dependencies, Type = BundleTypeFromName(e.Name),
                Priority = GetPriority(e.Name),
            }).OrderBy(bundle => bundle.Priority).ThenBy(bundle => bundle.Name, StringComparer.Ordinal)];
        }
        catch (Exception e) when (e is JsonException or InvalidDataException or KeyNotFoundException)
        {
            _log.Error("The bundle manifest cannot be read", e);
            return false;
        }
        if (StaticAssetBundlesPrefixes.Count == 0) return true; // what was installed says nothing about downloads
        _storage.Tidy(_bundles.Select(bundle => bundle.Name)).Forget();
        ManifestReady = true;
        return true;
    }

    BundleDesc? FindBundleByName(string name)
    {
        var bundle = _bundles.Find(b => b.Name.Length == name.Length + 1 + b.Hash.Length && b.Name.StartsWith(name, StringComparison.Ordinal));
        if (bundle == null) _log.Error($"Invalid bundle name: {name}");
        else if (bundle.Type == BundleType.OLD_STYLE_REMOTE) _log.Error($"Invalid bundle type: {name} - {bundle.Type}");
        else return bundle;
        return null;
    }

    /// <summary>True once the bundle is ready, also without content; false when cancelled.</summary>
    async Task<bool> WaitFor(BundleDesc bundle, CancellationToken token)
    {
        while (bundle.LoadingState != LoadingState.READY)
        {
            if (token.IsCancellationRequested) return false;
            // Also when a background download gave up meanwhile.
            if (bundle.LoadingState == LoadingState.UNLOADED) PrepareAssetBundleAsync(bundle).Forget();
            await _loop.NextFrame();
        }
        return !token.IsCancellationRequested;
    }

    async Task PrepareAssetBundleAsync(BundleDesc bundle)
    {
        bundle.LoadingState = LoadingState.LOADING;
        for (var mirror = 0; bundle.Bundle == null && mirror < Mirrors; mirror++)
        {
            bundle.Bundle = await DownloadBundleAsync(BundleUri(bundle.Name, mirror), bundle, default);
            if (bundle.Bundle == null) _log.Error($"Failed to load bundle: {bundle.Name}");
        }
        // Without content it is ready too, so that nobody waits for ever. Like others it is unloaded soon, and who asks then tries again.
        bundle.LoadingState = LoadingState.READY;
        if (bundle.Bundle != null) MarkCached(bundle);
    }

    internal void MarkCached(BundleDesc bundle)
    {
        if (bundle.Cached) return;
        bundle.Cached = true;
        if (bundle.Type != BundleType.LOCAL) BundleCached?.Invoke(bundle);
    }

    async Task<Bundle?> DownloadBundleAsync(Uri uri, BundleDesc? bundle, CancellationToken token)
    {
        try { return await _storage.Fetch(uri, bundle, token).Bundle; }
        catch (Exception e) when (!token.IsCancellationRequested)
        {
            _log.Error($"Failed to load bundle {uri.AbsoluteUri}, error: {e.Message}");
            return null;
        }
    }

    AssetDesc AssetOf(BundleDesc bundle, string name)
    {
        if (!bundle.Assets.TryGetValue(name, out var asset)) bundle.Assets[name] = asset = new(_log);
        return asset;
    }

    async Task PrepareAssetAsync<T>(Bundle bundle, AssetDesc asset, string name) where T : class
    {
        asset.LoadingState = LoadingState.LOADING;
        try { asset.Asset ??= await Task.Run(() => Read<T>(bundle, name)); }
        catch (Exception) when (_disposed) { } // the game has ended while it was read
        catch (Exception e) { _log.Error($"{bundle.Name} has a damaged {name}", e); }
        asset.LoadingState = LoadingState.READY;
    }

    /// <summary>The pixels are decoded here, since the bundle may be closed before a picture is drawn.</summary>
    static T? Read<T>(Bundle bundle, string name) where T : class
    {
        var asset = bundle.Load<T>(name);
        IEnumerable<Sprite> pictures = asset switch
        {
            Sprite sprite => [sprite],
            Strip strip => strip.Frames,
            ParticleEffect effect => effect.Sprites.Values.Concat(effect.Strips.SelectMany(strip => strip.Frames)),
            _ => [],
        };
        foreach (var picture in pictures) _ = picture.Image;
        return asset;
    }

    void UnloadUnusedBundles(float seconds)
    {
        foreach (var bundle in _bundles)
        {
            if (bundle.LoadingState != LoadingState.READY || bundle.Type == BundleType.OLD_STYLE_REMOTE || bundle.Busy || bundle.Used)
                continue;
            bundle.UnusedTime += seconds;
            if (bundle.UnusedTime < _KEEP_UNUSED_BUNDLES_TIME) continue;
            bundle.UnusedTime = 0;
            bundle.LoadingState = LoadingState.UNLOADED;
            bundle.Bundle?.Dispose();
            bundle.Bundle = null;
            bundle.Assets.Clear();
        }
    }
}
