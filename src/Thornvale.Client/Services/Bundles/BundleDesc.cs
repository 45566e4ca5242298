namespace Thornvale.Client.Services.Bundles;

public enum LoadingState { UNLOADED, DOWNLOADING, LOADING, READY }

/// <summary>Local bundles are installed with the program, the others come from the content server.</summary>
public enum BundleType { OLD_STYLE_REMOTE, LOCAL, REMOTE }

/// <summary>A bundle of the manifest, and who uses it.</summary>
public sealed class BundleDesc(ILog log)
{
    /// <summary>The file name: the name that code uses, "_" and the hash.</summary>
    public required string Name { get; init; }
    public required string Hash { get; init; }
    /// <summary>SHA-256 of the file, in hexadecimal digits.</summary>
    public required string Checksum { get; init; }
    public IReadOnlyList<string> Dependencies { get; init; } = [];
    public BundleType Type { get; init; }
    public int Priority { get; init; }

    public Bundle? Bundle { get; set; }
    /// <summary>Where it lies on this computer.</summary>
    public string? Path { get; set; }
    /// <summary>The file, when there was no room for it on the disk.</summary>
    public ArraySegment<byte> Content { get; set; }
    public LoadingState LoadingState { get; set; }
    /// <summary>It was fetched in this run. Stays true when the bundle is unloaded.</summary>
    public bool Cached { get; set; }
    /// <summary>Seconds that the loaded bundle has been without users.</summary>
    public float UnusedTime { get; set; }
    /// <summary>How many are waiting for an asset of this bundle.</summary>
    public int LoadRequestsCount { get; set; }
    public HashSet<object> Holders { get; } = new(ReferenceEqualityComparer.Instance);
    public Dictionary<string, AssetDesc> Assets { get; } = [];

    public bool RequireDownload => Type != BundleType.LOCAL && !Cached;

    // These two are asked in each frame, so they allocate nothing.

    /// <summary>Somebody waits for an asset, or one is still being read although nobody wants it any more.</summary>
    public bool Busy
    {
        get
        {
            foreach (var asset in Assets.Values)
                if (asset.LoadingState == LoadingState.LOADING) return true;
            return LoadRequestsCount > 0 || LoadingState == LoadingState.LOADING;
        }
    }

    public bool Used
    {
        get
        {
            foreach (var asset in Assets.Values)
                if (asset.Used) return true;
            return Holders.Count > 0;
        }
    }

    public void Acquire(object holder, string bundleName)
    {
        if (!Holders.Add(holder)) log.Error($"Object '{holder}' already holding [{bundleName}]");
    }

    public void Release(object holder, string bundleName)
    {
        if (!Holders.Remove(holder)) log.Error($"Object '{holder}' no longer holds [{bundleName}]");
    }
}

/// <summary>An asset that was asked for, and who shows it.</summary>
public sealed class AssetDesc(ILog log)
{
    public object? Asset { get; set; }
    public LoadingState LoadingState { get; set; }
    public HashSet<object> Owners { get; } = new(ReferenceEqualityComparer.Instance);
    public bool Used => Owners.Count > 0;

    public void Acquire(object owner, string bundleName, string assetName)
    {
        if (!Owners.Add(owner)) log.Error($"Object '{owner}' already took ownership of [{bundleName}:{assetName}]");
    }

    public void Release(object owner, string bundleName, string assetName)
    {
        if (!Owners.Remove(owner)) log.Error($"Object '{owner}' no longer had ownership of [{bundleName}:{assetName}]");
    }
}

/// <summary>What the developer overlay shows of a bundle.</summary>
public readonly record struct AssetBundleStats(string Name, bool Ready, bool Loading, int Owners, int Holders);
