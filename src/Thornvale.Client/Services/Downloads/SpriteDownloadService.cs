using SkiaSharp;
using Thornvale.Client.Services.Bundles;

namespace Thornvale.Client.Services.Downloads;

/// <summary>
/// Pictures that the server names by their address, such as banners of offers. Who shows one owns it until it lets go. They are
/// kept on disk for two weeks. <c>bundle://star</c> names a picture of the game itself.
/// </summary>
public sealed class SpriteDownloadService(WebDownloads downloads, StaticContentManager staticContentManager, AssetBundleManager bundles, AssetBundleMap map,
    BundleFolders folders, MainLoop loop, TimeProvider time, ILog log)
{
    const int CACHE_EXPIRES_IN_DAYS = 14;
    const string GamePicture = "bundle://";

    readonly Dictionary<string, SpriteHandle> _spriteHandles = [];
    readonly string _cache = Path.Combine(folders.Cache, "pictures");

    enum Status { NULL, PENDING, IN_MEMORY }

    sealed class SpriteHandle
    {
        public HashSet<object> Owners { get; } = new(ReferenceEqualityComparer.Instance);
        public Sprite? Sprite { get; set; }
        public Status Status { get; set; }
        public CancellationTokenSource? Cts { get; set; }
    }

    /// <summary>The picture, or nothing when it cannot be had or the wait was cancelled, which also lets go of it.</summary>
    public async Task<Sprite?> GetSprite(string url, object? owner, CancellationToken token = default)
    {
        if (!_spriteHandles.TryGetValue(url, out var handle)) _spriteHandles[url] = handle = new();
        if (owner != null) handle.Owners.Add(owner);
        if (handle.Status == Status.NULL) Load(url, handle).Forget();
        // At once: its owner may ask for the same picture again before the next frame.
        using var cancelled = token.Register(() =>
        {
            if (owner != null) ReleaseSprite(url, owner);
        }, useSynchronizationContext: true);
        while (handle.Status == Status.PENDING && !token.IsCancellationRequested) await loop.NextFrame();
        return token.IsCancellationRequested ? null : handle.Sprite;
    }

    public void ReleaseSprite(string url, object owner)
    {
        if (!_spriteHandles.TryGetValue(url, out var handle)) return;
        handle.Owners.Remove(owner);
        if (handle.Owners.Count > 0) return;
        handle.Cts?.Cancel();
        if (handle.Sprite != null && NameInBundle(url) is { } name) bundles.UnloadAsset(map.GetBundleSprite(name), name, handle);
        (handle.Cts, handle.Sprite, handle.Status) = (null, null, Status.NULL);
        _spriteHandles.Remove(url);
    }

    public void ReleaseSprites(IEnumerable<string> urls, object owner)
    {
        foreach (var url in urls) ReleaseSprite(url, owner);
    }

    public void ReleaseAssetsNotOnList(IReadOnlyCollection<string> assetsToKeep, object owner) =>
        ReleaseSprites([.. _spriteHandles.Where(handle => handle.Value.Owners.Contains(owner) && !assetsToKeep.Contains(handle.Key))
            .Select(handle => handle.Key)], owner);

    /// <summary>Loads pictures ahead, one after the other. The owner holds them all.</summary>
    public async Task WarmUpAssets(IEnumerable<string> urls, object owner, CancellationToken token = default)
    {
        foreach (var url in urls) await GetSprite(url, owner, token);
    }

    public void ClearExpiredDiskCache()
    {
        var expired = time.GetLocalNow().Date.AddDays(-CACHE_EXPIRES_IN_DAYS);
        DownloadedFile.Tidy(_cache, file => file.CreationTime <= expired);
    }

    /// <summary>The path after the host as a file name, so that all hosts share it.</summary>
    public static string CacheName(string url)
    {
        var path = url.Length > 9 ? url.IndexOf('/', 9) : -1;
        var name = path < 0 ? url : url[path..];
        return string.Concat(name.Select(c => c is '/' or ':' or '.' or '\\' || Path.GetInvalidFileNameChars().Contains(c) ? '_' : c));
    }

    async Task Load(string url, SpriteHandle handle)
    {
        handle.Status = Status.PENDING;
        var cts = handle.Cts = new();
        var addresses = staticContentManager.GetAlternativeAddresses(url);
        Sprite? sprite = null;
        try
        {
            sprite = NameInBundle(url) is { } name
                ? await bundles.LoadAssetAsync<Sprite>(map.GetBundleSprite(name), name, handle, cts.Token)
                : await Task.Run(() => Load(url, addresses, cts.Token));
        }
        finally
        {
            // Otherwise its last owner has let go meanwhile. What did not come is tried again when somebody asks again.
            if (handle.Cts == cts) (handle.Cts, handle.Sprite, handle.Status) = (null, sprite, sprite == null ? Status.NULL : Status.IN_MEMORY);
        }
    }

    async Task<Sprite?> Load(string url, IReadOnlyList<string> addresses, CancellationToken token)
    {
        if (url.Length == 0) return null;
        var file = Path.Combine(_cache, CacheName(url));
        if (File.Exists(file) && Decode(url, await File.ReadAllBytesAsync(file, token)) is { } kept) return kept;
        foreach (var address in addresses)
        {
            if (token.IsCancellationRequested) return null;
            if (await downloads.Get(address, token) is not { } bytes || Decode(url, bytes) is not { } sprite) continue;
            await DownloadedFile.Keep(file, bytes, log);
            return sprite;
        }
        return null;
    }

    static string? NameInBundle(string url) => url.StartsWith(GamePicture, StringComparison.Ordinal) ? url[GamePicture.Length..] : null;

    static Sprite? Decode(string url, byte[] bytes)
    {
        using var encoded = SKImage.FromEncodedData(bytes);
        return encoded == null ? null : new(url, encoded.ToRasterImage(ensurePixelData: true));
    }
}
