using Thornvale.Client.Services.Bundles;

namespace Thornvale.Client.Ui.Components;

/// <summary>
/// The figures that a scene showed last, such as the heroes of its list, so that going back to one shows it at once. It lets go of
/// them when it ends.
/// </summary>
public sealed class GameObjectCache(AssetBundleManager assetBundleManager, AssetBundleMap assetBundleMap) : IDisposable
{
    const int _CACHE_LIMIT = 4;

    readonly OrderedDictionary<string, CacheItem> _objects = [];

    sealed class CacheItem(string name, string? bundle)
    {
        public string Name => name;
        public string? Bundle => bundle;
        public Task Loading { get; set; } = Task.CompletedTask;
        public FigureData? Data { get; set; }
        public SceneObject? Instance { get; set; }
        public bool Acquired { get; set; }
    }

    /// <summary>Shows a figure in the container. Nothing comes when there is none of this name, or when it was released or cancelled meanwhile.</summary>
    public async Task<SceneObject?> AcquireAsset(SceneObject container, string assetName, CancellationToken token = default)
    {
        if (!_objects.TryGetValue(assetName, out var item))
        {
            // Figures on screen stay, however many they are.
            foreach (var released in _objects.Values.Where(other => !other.Acquired).Take(_objects.Count - _CACHE_LIMIT + 1).ToArray()) Forget(released);
            _objects[assetName] = item = new(assetName, assetBundleMap.GetBundlePrefab(assetName));
            item.Loading = Load(item);
        }
        item.Acquired = true;
        await item.Loading;
        // The next one who asks may have more luck.
        if (item.Data == null && _objects.TryGetValue(assetName, out var failed) && failed == item) _objects.Remove(assetName);
        if (item.Data == null || !item.Acquired || token.IsCancellationRequested) return null;
        if (item.Instance is not { Destroyed: false }) item.Instance = item.Data.Instantiate(assetName, container); // it may have gone with its last container
        else if (item.Instance.Parent != container) item.Instance.SetParent(container);
        item.Instance.SetActive(true);
        return item.Instance;
    }

    /// <summary>Hides the figure and keeps it.</summary>
    public void ReleaseAsset(string assetName)
    {
        if (!_objects.TryGetValue(assetName, out var item)) return;
        item.Acquired = false;
        item.Instance?.SetActive(false);
    }

    public void Dispose()
    {
        foreach (var item in _objects.Values.ToArray()) Forget(item);
    }

    void Forget(CacheItem item)
    {
        _objects.Remove(item.Name);
        item.Acquired = false;
        item.Instance?.Destroy();
        if (item.Data != null) Unload(item);
    }

    async Task Load(CacheItem item)
    {
        item.Data = await assetBundleManager.LoadAssetAsync<FigureData>(item.Bundle, item.Name, item);
        if (item.Data != null && (!_objects.TryGetValue(item.Name, out var kept) || kept != item)) Unload(item); // cleared meanwhile
    }

    void Unload(CacheItem item)
    {
        assetBundleManager.UnloadAsset(item.Bundle, item.Name, item);
        item.Data = null;
    }
}
