namespace Thornvale.Client.Services.Downloads;

/// <summary>Gets pictures and pages from addresses that the server names: over HTTPS, or from this computer, and none that are endless.</summary>
public sealed class WebDownloads(HttpClient http, ILog log)
{
    const int Largest = 8 << 20;
    static readonly TimeSpan Patience = TimeSpan.FromSeconds(30);

    int _running;

    public bool Busy => Volatile.Read(ref _running) > 0;

    /// <returns>Nothing when it can't be had.</returns>
    public async Task<byte[]?> Get(string address, CancellationToken token)
    {
        if (!Uri.TryCreate(address, UriKind.Absolute, out var uri) || uri is not ({ Scheme: "https" } or { Scheme: "http", IsLoopback: true }))
        {
            log.Warn($"{address} is not downloaded: it is not served over HTTPS");
            return null;
        }
        log.Info($"Downloading {address}");
        using var patience = CancellationTokenSource.CreateLinkedTokenSource(token);
        patience.CancelAfter(Patience);
        Interlocked.Increment(ref _running);
        try
        {
            using var answer = await http.GetAsync(uri, HttpCompletionOption.ResponseHeadersRead, patience.Token);
            answer.EnsureSuccessStatusCode();
            await answer.Content.LoadIntoBufferAsync(Largest, patience.Token);
            return await answer.Content.ReadAsByteArrayAsync(patience.Token);
        }
        catch (Exception e) when (e is HttpRequestException or OperationCanceledException)
        {
            if (!token.IsCancellationRequested) log.Warn($"{address} can't be downloaded: {e.Message}");
            return null;
        }
        finally { Interlocked.Decrement(ref _running); }
    }
}
