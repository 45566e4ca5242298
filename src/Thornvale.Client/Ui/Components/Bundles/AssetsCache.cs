using Thornvale.Client.Services.Bundles;

namespace Thornvale.Client.Ui.Components;

/// <summary>
/// Loads ahead what a battle or a scene will need, and keeps figures ready to be taken, so that nothing is loaded or built in the
/// middle of it. Register everything, build it, take and release; disposing lets go of all.
/// </summary>
public sealed class AssetsCache : Component, IDisposable
{
    [Inject] AssetBundleManager _assetBundleManager = null!;
    [Inject] AssetBundleMap _assetBundleMap = null!;
    readonly Dictionary<string, Cache> _caches = [];

    sealed class Cache(string bundle, Func<Task<object?>> load)
    {
        public string Bundle { get; } = bundle;
        public Func<Task<object?>> Load { get; } = load;
        public object? Asset { get; set; }
        public Stack<SceneObject> CachedObjects { get; } = [];
        /// <summary>How many figures shall be ready after the next build.</summary>
        public int Requests { get; set; }
    }

    /// <summary>Asks for figures. Names that no bundle has are passed over.</summary>
    /// <param name="withLimit">So many in all, not so many more.</param>
    public void RegisterFromBundle(string assetName, int requestedObjects, bool withLimit = false)
    {
        if (!_caches.TryGetValue(assetName, out var cache))
        {
            if (!_assetBundleMap.HasPrefab(assetName)) return;
            cache = Add<FigureData>(assetName, _assetBundleMap.GetBundlePrefab(assetName)!);
        }
        cache.Requests = withLimit ? Math.Max(cache.Requests, requestedObjects) : cache.Requests + requestedObjects;
    }

    /// <summary>Asks for an asset of another kind, such as an effect or a sound.</summary>
    public void RegisterScriptableObjectFromBundle<T>(string assetName) where T : class
    {
        if (!_caches.ContainsKey(assetName) && _assetBundleMap.HasScriptableObject(assetName))
            Add<T>(assetName, _assetBundleMap.GetBundleScriptableObject(assetName)!);
    }

    /// <summary>Loads what was asked for and builds one figure a frame. Cancelling forgets the rest, so that the next try asks for all anew.</summary>
    public async Task BuildRequests(CancellationToken cancellationToken = default)
    {
        foreach (var (id, cache) in _caches.ToArray())
        {
            if (cancellationToken.IsCancellationRequested)
            {
                cache.Requests = 0;
                continue;
            }
            cache.Asset ??= await cache.Load();
            if (!_caches.ContainsValue(cache)) // disposed meanwhile
            {
                if (cache.Asset != null) _assetBundleManager.UnloadAsset(cache.Bundle, id, this);
                return;
            }
            if (cache.Asset == null) Game.Log.Error($"[AssetsCache] {id} not found.");
            while (cache.CachedObjects.Count < cache.Requests && !cancellationToken.IsCancellationRequested && Create(id, cache) is { } figure)
            {
                Keep(cache, figure);
                await Game.Loop.NextFrame();
            }
            cache.Requests = 0;
        }
    }

    public bool Contains(string id) => _caches.ContainsKey(id);

    /// <summary>A figure, the one released last or a new one.</summary>
    public SceneObject? Get(string id, SceneObject parent, bool worldPositionStays = false)
    {
        if (Find(id) is not { } cache) return null;
        var figure = cache.CachedObjects.TryPop(out var ready) ? ready : Create(id, cache);
        figure?.SetParent(parent, keepWorld: worldPositionStays);
        figure?.SetActive(true);
        return figure;
    }

    public T? Get<T>(string id) where T : class => Find(id)?.Asset as T;

    public void Release(string id, SceneObject figure)
    {
        if (Find(id) is { } cache) Keep(cache, figure);
        else figure.Destroy();
    }

    public void Dispose()
    {
        foreach (var (id, cache) in _caches)
        {
            if (cache.Asset != null) _assetBundleManager.UnloadAsset(cache.Bundle, id, this);
            foreach (var figure in cache.CachedObjects) figure.Destroy();
            cache.Asset = null; // a build that still runs ends here
        }
        _caches.Clear();
    }

    protected override void OnDestroy() => Dispose();

    Cache Add<T>(string id, string bundle) where T : class =>
        _caches[id] = new(bundle, async () => await _assetBundleManager.LoadAssetAsync<T>(bundle, id, this, Lifetime));

    Cache? Find(string id)
    {
        if (_caches.TryGetValue(id, out var cache)) return cache;
        Game.Log.Error(id.Length == 0 ? "Invalid id - null or empty" : $"No cache for id: {id}");
        return null;
    }

    static SceneObject? Create(string id, Cache cache) => (cache.Asset as FigureData)?.Instantiate(id);

    void Keep(Cache cache, SceneObject figure)
    {
        figure.SetActive(false);
        figure.SetParent(Object);
        cache.CachedObjects.Push(figure);
    }
}
