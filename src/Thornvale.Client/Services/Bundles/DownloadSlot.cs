namespace Thornvale.Client.Services.Bundles;

/// <summary>One of the downloads that run in the background.</summary>
public sealed class DownloadSlot(BundleDesc bundle)
{
    public BundleDesc BundleDesc { get; } = bundle;
    /// <summary>None once it has ended.</summary>
    public BundleRequest? Request { get; set; }
    public int CdnMirrorIndex { get; set; }
    public bool Failed { get; set; }
    /// <summary>Bytes that the speed has counted already.</summary>
    public int LastDownloadedSize { get; set; }

    public int GetDownloadedSize() => (int)(Request?.Downloaded ?? 0);
    public int GetTotalSize() => (int)(Request?.Total ?? 0);
}
