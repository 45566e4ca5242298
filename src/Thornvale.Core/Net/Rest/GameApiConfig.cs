namespace Thornvale.Core.Net.Rest;

/// <summary>Where the game's REST interface is served. A try that fails is followed by one at the next address.</summary>
public sealed class GameApiConfig(params string[] productionHosts)
{
    /// <summary>Base addresses without a slash at their end.</summary>
    public IReadOnlyList<string> ProductionHosts { get; } = productionHosts.Length > 0
        ? [.. productionHosts.Select(Checked)]
        : throw new ArgumentException("There must be an address.");

    public string GetHostUrl(int failedTries) => ProductionHosts[failedTries % ProductionHosts.Count];

    /// <summary>Tokens travel in the open over plain HTTP, so it may not leave this computer.</summary>
    public static string Checked(string host) => new Uri(host) is { Scheme: "https" } or { Scheme: "http", IsLoopback: true }
        ? host.TrimEnd('/')
        : throw new ArgumentException($"{host} is not served over HTTPS.");
}
