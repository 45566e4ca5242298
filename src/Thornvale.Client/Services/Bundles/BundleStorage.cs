using System.Security.Cryptography;
using Thornvale.Client.Services.Downloads;

namespace Thornvale.Client.Services.Bundles;

/// <summary>
/// Opens bundles: what was installed with the program or downloaded before comes from the disk, the rest from the network.
/// Downloaded files are checked each time, so a damaged one is fetched again.
/// </summary>
public sealed class BundleStorage(HttpClient http, BundleFolders folders, TimeProvider time, ILog log) : IDisposable
{
    /// <summary>A server that sends nothing for so long has failed.</summary>
    static readonly TimeSpan Patience = TimeSpan.FromSeconds(30);

    /// <summary>Memory that a server gets for what it only announces.</summary>
    const int LongestAhead = 32 << 20;

    /// <summary>Held by whoever writes a file.</summary>
    readonly SemaphoreSlim _disk = new(1, 1);
    bool _ended;

    /// <param name="bundle">What the manifest says about it. Without it nothing is kept, as for the manifest itself.</param>
    public BundleRequest Fetch(Uri uri, BundleDesc? bundle = null, CancellationToken token = default)
    {
        var request = new BundleRequest(uri);
        request.Bundle = Task.Run(() => bundle == null ? FetchOnce(request, token) : Fetch(request, bundle, token), token);
        return request;
    }

    /// <summary>It is on this computer, and only has to be checked.</summary>
    public bool Keeps(BundleDesc bundle) => File.Exists(Path.Combine(folders.Program, bundle.Name)) || File.Exists(Path.Combine(folders.Cache, bundle.Name));

    /// <summary>Removes downloads that the manifest no longer names. Recent ones may belong to another running game.</summary>
    public Task Tidy(IEnumerable<string> names) => Task.Run(() =>
    {
        var current = names.ToHashSet();
        DownloadedFile.Tidy(folders.Cache, file => !current.Contains(file.Name) && file.LastWriteTimeUtc < time.GetUtcNow().AddDays(-1));
    });

    async Task<Bundle> FetchOnce(BundleRequest request, CancellationToken token)
    {
        var name = Path.GetFileName(request.Uri.LocalPath);
        return request.Uri.IsFile ? Bundle.Open(request.Uri.LocalPath) : new(name, await Download(request, token));
    }

    async Task<Bundle> Fetch(BundleRequest request, BundleDesc bundle, CancellationToken token)
    {
        var installed = Path.Combine(folders.Program, bundle.Name);
        if (request.Uri.IsFile || bundle.Type == BundleType.LOCAL && File.Exists(installed)) return Bundle.Open(installed);
        var file = Path.Combine(folders.Cache, bundle.Name);
        foreach (var here in (string[])[installed, file]) // a program that can be a server has them all
        {
            if (!File.Exists(here)) continue;
            await using var kept = File.OpenRead(here);
            if (Checksum(kept) == bundle.Checksum) return Bundle.Open(bundle.Path = here);
        }
        if (bundle.Content is { Count: > 0 } held) // the disk had no room for it
            return new(bundle.Name, new MemoryStream(held.Array!, held.Offset, held.Count, writable: false));

        var content = await Download(request, token);
        if (Checksum(content) != bundle.Checksum) throw new InvalidDataException($"{bundle.Name} arrived damaged");
        var bytes = new ArraySegment<byte>(content.GetBuffer(), 0, (int)content.Length);
        if (await Keep(file, bytes)) return Bundle.Open(bundle.Path = file);
        bundle.Content = bytes;
        return new(bundle.Name, content);
    }

    async Task<bool> Keep(string file, ArraySegment<byte> content)
    {
        await _disk.WaitAsync();
        try { return !_ended && await DownloadedFile.Keep(file, content, log); }
        finally { _disk.Release(); }
    }

    /// <summary>Downloads may still arrive, but nothing is written any more.</summary>
    public void Dispose()
    {
        _disk.Wait();
        _ended = true;
        _disk.Release();
    }

    async Task<MemoryStream> Download(BundleRequest request, CancellationToken token)
    {
        var content = new MemoryStream();
        using var patience = CancellationTokenSource.CreateLinkedTokenSource(token);
        patience.CancelAfter(Patience);
        try
        {
            using var response = await http.GetAsync(request.Uri, HttpCompletionOption.ResponseHeadersRead, patience.Token);
            response.EnsureSuccessStatusCode();
            request.Total = response.Content.Headers.ContentLength ?? 0;
            content.Capacity = (int)Math.Min(request.Total, LongestAhead); // growing step by step leaves three times as much behind
            await using var source = await response.Content.ReadAsStreamAsync(patience.Token);
            var buffer = new byte[128 << 10];
            while (await source.ReadAsync(buffer, patience.Token) is > 0 and var count)
            {
                content.Write(buffer, 0, count);
                request.Downloaded += count;
                patience.CancelAfter(Patience);
            }
            content.Position = 0;
            return content;
        }
        catch (OperationCanceledException) when (!token.IsCancellationRequested) { throw new TimeoutException($"{request.Uri.Host} sends nothing"); }
    }

    static string Checksum(Stream content) => Convert.ToHexStringLower(SHA256.HashData(content));
}
