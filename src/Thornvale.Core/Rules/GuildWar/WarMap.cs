namespace Thornvale.Core.Rules.GuildWar;

/// <summary>The map on which two guilds fight, with the player's own half below.</summary>
public static class WarMap
{
    public const string Gate = "Gate", Base = "Base", TreasureHouse = "TreasureHouse";

    /// <summary>Where the roads lead on each half.</summary>
    static readonly (string From, string To)[] Roads =
    [
        (Gate, "TowerLeft"), (Gate, "TowerRight"), (Gate, "Campfire"), ("TowerLeft", "CampLeft"), ("TowerRight", "CampRight"), ("Campfire", "CampRight"),
        ("CampLeft", TreasureHouse), ("Campfire", TreasureHouse), ("CampRight", TreasureHouse),
    ];

    /// <summary>By bridge or boat, each leads to the same field of the other half.</summary>
    static readonly string[] Crossings = [Gate, "TowerLeft", "TowerRight"];

    static readonly Lazy<GuildWarMapConfig> Parsed = new(Read);

    /// <summary>Its tiles stand from the top down, and from left to right.</summary>
    public static GuildWarMapConfig Layout => Parsed.Value;

    /// <summary>The pairs of neighbouring fields in a war.</summary>
    /// <param name="uniqueId">Names a field of the one half or the other.</param>
    public static string[][] Connect(Func<string, int, string> uniqueId) =>
    [
        .. from half in new[] { 0, 1 } from road in Roads select new[] { uniqueId(road.From, half), uniqueId(road.To, half) },
        .. Crossings.Select(field => new[] { uniqueId(field, 0), uniqueId(field, 1) }),
    ];

    static GuildWarMapConfig Read()
    {
        using var text = new StreamReader(typeof(WarMap).Assembly.GetManifestResourceStream("WarMap")!);
        var map = ModelJson.Read<GuildWarMapConfig>(text.ReadToEnd())!;
        map.Tiles.Sort((a, b) => a.Axial.R != b.Axial.R ? b.Axial.R.CompareTo(a.Axial.R) : a.Axial.Q.CompareTo(b.Axial.Q));
        return map;
    }
}
