namespace Thornvale.Client.Contracts.Maps;

public readonly record struct HexMapKey(string Id, Difficulty Difficulty)
{
    /// <summary>Settings of a map are named by it.</summary>
    public override string ToString() => $"{Id}_{Difficulty}";
}

/// <summary>Opens a region's map of battles.</summary>
public sealed record HexSceneParameters(string MapId, Difficulty Difficulty, string ActiveHex = "")
{
    public enum Mode { MAP, GRIND, DEFAULT }

    public HexMapKey HexMapKey => new(MapId, Difficulty);
    public Mode ViewType { get; set; } = Mode.DEFAULT;

    /// <summary>What the list of battles begins with. The player's flag goes to the active place instead.</summary>
    public string ListedBattle { get; set; } = "";

    /// <summary>The player comes for the next chest of stars.</summary>
    public bool PointsAtChest { get; set; }
}

/// <summary>Opens the map of all regions, or that of the dungeons.</summary>
public sealed record RegionMapParameters
{
    public BattleType Mode { get; set; }
    public string CenterOnRegion { get; set; } = "";
}
