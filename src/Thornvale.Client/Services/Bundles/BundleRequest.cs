namespace Thornvale.Client.Services.Bundles;

/// <summary>A bundle on its way. A worker thread moves the numbers.</summary>
public sealed class BundleRequest(Uri uri)
{
    long _downloaded, _total;

    public Uri Uri { get; } = uri;
    public Task<Bundle> Bundle { get; internal set; } = null!;
    public long Downloaded { get => Interlocked.Read(ref _downloaded); internal set => Interlocked.Exchange(ref _downloaded, value); }
    /// <summary>0 as long as the server has not told it, and when nothing has to be downloaded.</summary>
    public long Total { get => Interlocked.Read(ref _total); internal set => Interlocked.Exchange(ref _total, value); }
}
