namespace Thornvale.Core.Net.Rest;

/// <summary>Where the game's REST interface is served. A try that fails is followed by one at the next address.</summary>
/// <param name="productionHosts">Asked anew for each request: a server on this computer may move. Base addresses without a slash at their end.</param>
public sealed class GameApiConfig(Func<IReadOnlyList<string>> productionHosts)
{
    public GameApiConfig(params string[] productionHosts) : this(Fixed(productionHosts)) { }

    public string GetHostUrl(int failedTries)
    {
        var hosts = productionHosts();
        return hosts[failedTries % hosts.Count];
    }

    /// <summary>Then no network is needed.</summary>
    public bool IsOnThisComputer => new Uri(GetHostUrl(0)).IsLoopback;

    /// <summary>Tokens travel in the open over plain HTTP, so it may not leave this computer.</summary>
    public static string Checked(string host) => new Uri(host) is { Scheme: "https" } or { Scheme: "http", IsLoopback: true }
        ? host.TrimEnd('/')
        : throw new ArgumentException($"{host} is not served over HTTPS.");

    static Func<IReadOnlyList<string>> Fixed(string[] hosts)
    {
        string[] valid = hosts.Length > 0 ? [.. hosts.Select(Checked)] : throw new ArgumentException("There must be an address.");
        return () => valid;
    }
}
