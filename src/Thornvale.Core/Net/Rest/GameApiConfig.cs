namespace Thornvale.Core.Net.Rest;

/// <summary>
/// Where the game's REST interface is served. A try that fails is followed by one at the next address. Players know one environment;
/// developers change to others, or to any address.
/// </summary>
public sealed class GameApiConfig
{
    public const string PRODUCTION = "PRODUCTION", DEVELOP = "DEVELOP", ARENA = "ARENA", RELEASE = "RELEASE", UE = "UE";

    readonly OrderedDictionary<string, Func<IReadOnlyList<string>>> _environments = [];

    public GameApiConfig(params string[] productionHosts) : this(Fixed(productionHosts)) { }

    /// <param name="productionHosts">Asked anew for each request: a server on this computer may move. Base addresses without a slash at their end.</param>
    /// <param name="others">The addresses of other environments, by name.</param>
    public GameApiConfig(Func<IReadOnlyList<string>> productionHosts, IReadOnlyDictionary<string, string[]>? others = null)
    {
        _environments[PRODUCTION] = productionHosts;
        foreach (var (name, hosts) in others ?? new Dictionary<string, string[]>())
            _environments[name is DEVELOP or ARENA or RELEASE or UE ? name : throw new ArgumentException($"UNSUPPORTED HOST NAME: {name}")] = Fixed(hosts);
    }

    /// <summary>The environments that have an address.</summary>
    public IReadOnlyList<string> Environments => _environments.Keys;

    /// <summary>The environment that is played in, or an address that is none of them.</summary>
    public string HostName { get; private set; } = PRODUCTION;

    public bool IsEnvironment(string host) => _environments.ContainsKey(host);

    public void SetHostName(string host) => HostName = IsEnvironment(host) ? host : Checked(host);

    public string GetHostUrl(int failedTries)
    {
        var hosts = _environments.TryGetValue(HostName, out var addresses) ? addresses() : [HostName];
        return hosts[failedTries % hosts.Count];
    }

    /// <summary>Then no network is needed.</summary>
    public bool IsOnThisComputer => new Uri(GetHostUrl(0)).IsLoopback;

    /// <summary>Tokens travel in the open over plain HTTP, so it may not leave this computer.</summary>
    public static bool IsSafe(string host) =>
        Uri.TryCreate(host, UriKind.Absolute, out var address) && address is { Scheme: "https" } or { Scheme: "http", IsLoopback: true };

    public static string Checked(string host) => IsSafe(host) ? host.TrimEnd('/') : throw new ArgumentException($"{host} is not served over HTTPS.");

    static Func<IReadOnlyList<string>> Fixed(string[] hosts)
    {
        string[] valid = hosts.Length > 0 ? [.. hosts.Select(Checked)] : throw new ArgumentException("There must be an address.");
        return () => valid;
    }
}
