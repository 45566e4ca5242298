namespace Thornvale.Core.Model.Config;

/// <summary>A campaign or dungeon map.</summary>
public class HexMapConfig
{
    readonly TableIndex<string, HexMapTileConfig> _byName = new(tile => tile.Name);

    /// <summary>From a tile to its neighbours.</summary>
    [JsonProperty("Directions", NullValueHandling = NullValueHandling.Ignore)]
    Axial[] _directions = [];

    [JsonProperty(DefaultValueHandling = DefaultValueHandling.Ignore)]
    public int TiersCount { get; set; }

    [JsonProperty(DefaultValueHandling = DefaultValueHandling.Ignore)]
    public int MaxStarsPerBattleCount { get; set; }
    public string Id { get; set; } = "";
    public string StartingHexName { get; set; } = "";
    public MapType MapType { get; set; }
    public List<Difficulty> AvailableInDifficulties { get; set; } = [];
    public List<HexMapTileConfig> Tiles { get; set; } = [];

    public HexMapTileConfig? GetHexTileConfig(string? hexName) => _byName.Find(Tiles, hexName);

    public IEnumerable<HexMapTileConfig> GetHexTileNeighbours(Axial axial) =>
        Tiles.Where(tile => _directions.Any(direction => axial + direction == tile.Axial));
}

public enum MapType
{
    UNDEFINED,
    DEBUG,
    CAMPAIGN,
    DUNGEON,
}

public static class MapTypeExtension
{
    /// <summary>The short code of the map type in analytics events.</summary>
    public static string ToModeParam(this MapType mode) => mode switch
    {
        MapType.DUNGEON => "D",
        MapType.CAMPAIGN => "C",
        _ => mode.ToString(),
    };
}
