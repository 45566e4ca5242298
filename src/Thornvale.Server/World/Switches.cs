using Newtonsoft.Json.Linq;

namespace Thornvale.Server.World;

/// <summary>What the server switches on for its players, and the trials that they take part in.</summary>
public sealed record Switches(string[] ActiveFeatures, ABTest[] ABTests)
{
    /// <summary>Which version of each part of the interface players try, by its name; above 0 is the new one.</summary>
    public Dictionary<string, int> InterfaceVersions { get; init; } = [];

    internal static Switches Read(JObject file) => new(
        [.. ((JObject)file["features"]!).Properties().Where(feature => (bool)feature.Value).Select(feature => feature.Name)],
        [.. file["trials"]!.Cast<JObject>().Select(WorldFiles.Create<ABTest>)])
    {
        InterfaceVersions = file["interfaceVersions"]!.ToObject<Dictionary<string, int>>()!,
    };
}
