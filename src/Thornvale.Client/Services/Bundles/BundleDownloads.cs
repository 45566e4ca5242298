namespace Thornvale.Client.Services.Bundles;

/// <summary>Fetches the bundles of the manifest in the background, the most urgent first, and tries the next mirror when one fails.</summary>
sealed class BundleDownloads(AssetBundleManager manager, BundleStorage storage, ILog log)
{
    readonly List<DownloadSlot> _slots = [];
    readonly DownloadSpeed _speed = new();

    public IReadOnlyList<DownloadSlot> Slots => _slots;
    /// <summary>A bundle could not be had from any mirror. Nothing more is tried until <see cref="TryAgain"/>.</summary>
    public bool UnrecoverableFailure { get; private set; }
    public bool HasConnection { get; private set; } = true;
    public float Speed => _slots.Count == 0 ? 0 : _speed.Value;

    public void ReachabilityChanged(bool reachable)
    {
        if (reachable) TryAgain();
        HasConnection = reachable;
    }

    public void TryAgain() => UnrecoverableFailure = false;

    public void Tick(List<BundleDesc> bundles, float seconds)
    {
        if (UnrecoverableFailure || manager.PauseDownloading) return;
        foreach (var slot in _slots)
        {
            var size = slot.GetDownloadedSize();
            if (size > slot.LastDownloadedSize)
            {
                _speed.Add(size - slot.LastDownloadedSize);
                slot.LastDownloadedSize = size;
            }
            if (slot.Failed) TryNextMirror(slot);
        }
        _speed.Pass(seconds);

        if (UnrecoverableFailure) GiveUp();
        else _slots.RemoveAll(slot => slot.BundleDesc.Cached);
        if (!UnrecoverableFailure && manager.StaticAssetBundlesPrefixes.Count > 0) Schedule(bundles);
    }

    void TryNextMirror(DownloadSlot slot)
    {
        var mirrors = manager.StaticAssetBundlesPrefixes;
        if (slot.CdnMirrorIndex < mirrors.Count - 1 && HasConnection)
        {
            slot.Failed = false;
            slot.CdnMirrorIndex++;
            slot.LastDownloadedSize = 0;
            Download(slot).Forget();
            return;
        }
        log.Error($"Critical failure while downloading {slot.BundleDesc.Name} from {mirrors.ElementAtOrDefault(slot.CdnMirrorIndex)}");
        UnrecoverableFailure = true;
    }

    /// <summary>Downloads that still run may end well; the others begin anew when there is a network.</summary>
    void GiveUp()
    {
        foreach (var slot in _slots.Where(slot => slot.Failed)) slot.BundleDesc.LoadingState = LoadingState.UNLOADED;
        _slots.Clear();
    }

    void Schedule(List<BundleDesc> bundles)
    {
        foreach (var bundle in bundles)
        {
            if (!bundle.RequireDownload || bundle.LoadingState != LoadingState.UNLOADED) continue;
            if (_slots.Count(IsActive) >= manager.MaxParallelDownloads && !storage.Keeps(bundle)) return;
            bundle.LoadingState = LoadingState.DOWNLOADING;
            var slot = new DownloadSlot(bundle);
            _slots.Add(slot);
            Download(slot).Forget();
        }
    }

    static bool IsActive(DownloadSlot slot) => slot.GetTotalSize() == 0 || slot.GetDownloadedSize() < slot.GetTotalSize();

    async Task Download(DownloadSlot slot)
    {
        var bundle = slot.BundleDesc;
        var uri = manager.BundleUri(bundle.Name, slot.CdnMirrorIndex);
        log.Info($"Download: {uri}");
        try
        {
            slot.Request = storage.Fetch(uri, bundle);
            bundle.Bundle = await slot.Request.Bundle;
            bundle.LoadingState = LoadingState.READY;
            manager.MarkCached(bundle);
            log.Info($"Download: {uri} - DONE");
        }
        catch (Exception e)
        {
            slot.Failed = true;
            if (!_slots.Contains(slot)) bundle.LoadingState = LoadingState.UNLOADED; // it was given up meanwhile
            log.Warn($"Download: {uri} - FAILED, result: {e.Message}");
        }
        finally { slot.Request = null; }
    }
}
