using System.Text.Json;

namespace Thornvale.Content.Figures;

/// <summary>What the world says about a creature. Its group is the list that it stands in: heroes, enemies, bosses and so on.</summary>
public sealed record RosterEntry(string Id, string Color, string Body, string Head)
{
    public string Group { get; init; } = "";
}

static class Roster
{
    public const string File = "src/Thornvale.Server/World/roster.json";

    public static IEnumerable<RosterEntry> Read(string json) =>
        JsonSerializer.Deserialize<Dictionary<string, RosterEntry[]>>(json, new JsonSerializerOptions(JsonSerializerDefaults.Web))!
            .SelectMany(group => group.Value.Select(entry => entry with { Group = group.Key }));
}
