namespace Thornvale.Server.Maps;

/// <summary>What the server remembers of a player's way, by map and difficulty.</summary>
[StoredAs("PlayerMaps")]
public sealed class PlayerMaps
{
    public Dictionary<string, PlayerMap> Maps { get; set; } = [];
}

/// <summary>What a player has done on a map. All else that he is shown of it follows from that.</summary>
public sealed class PlayerMap
{
    /// <summary>Where his flag stands; the start until he moves it.</summary>
    public string LastHex { get; set; } = "";

    /// <summary>Battles that he has won and places that he has reached.</summary>
    public Dictionary<string, Deed> Deeds { get; set; } = [];

    /// <summary>Since when battles hold out that he has lost and never won.</summary>
    public Dictionary<string, long> Sieges { get; set; } = [];

    /// <summary>The chests for stars that he has opened, by the stars that they take.</summary>
    public List<int> OpenedChests { get; set; } = [];

    /// <param name="Stars">Of a battle; 1 for another place.</param>
    /// <param name="BattleTime">His best one, which counts turns; 0 for none.</param>
    public sealed record Deed(int Stars, int BattleTime = 0);

    /// <summary>The land lies open from the beginning. A way is seen from the places beside it, also along a road, which takes nothing but a step.</summary>
    public bool CanSee(HexMapConfig map, HexMapTileConfig tile) =>
        tile.Type == HexMapTileConfig.FieldType.Impassable || tile.Name == map.StartingHexName || Deeds.ContainsKey(tile.Name) ||
        map.GetHexTileNeighbours(tile.Axial).Any(neighbour => Deeds.ContainsKey(neighbour.Name) || IsRoad(neighbour) && IsBesideDeed(map, neighbour));

    bool IsBesideDeed(HexMapConfig map, HexMapTileConfig tile) => map.GetHexTileNeighbours(tile.Axial).Any(neighbour => Deeds.ContainsKey(neighbour.Name));

    static bool IsRoad(HexMapTileConfig tile) => tile is { Type: HexMapTileConfig.FieldType.Empty, ActionId: "" };

    /// <summary>Whether a way over places that he sees leads from his flag to the tile.</summary>
    public bool CanReach(HexMapConfig map, HexMapTileConfig tile)
    {
        var reached = new HashSet<HexMapTileConfig> { map.GetHexTileConfig(LastHex) ?? map.GetHexTileConfig(map.StartingHexName)! };
        var frontier = new Queue<HexMapTileConfig>(reached);
        while (!reached.Contains(tile) && frontier.TryDequeue(out var from))
            foreach (var next in map.GetHexTileNeighbours(from.Axial).Where(next => next.Type != HexMapTileConfig.FieldType.Impassable && CanSee(map, next)))
                if (reached.Add(next)) frontier.Enqueue(next);
        return reached.Contains(tile);
    }

    public int CountStars(HexMapConfig map) =>
        map.Tiles.Where(tile => tile.Type == HexMapTileConfig.FieldType.Battle).Sum(tile => Deeds.GetValueOrDefault(tile.Name)?.Stars ?? 0);

    /// <summary>As it travels.</summary>
    public HexMapState Describe(HexMapConfig map, Difficulty difficulty, IEnumerable<Difficulty> unlocked, IEnumerable<StarsTierConfig> chests) => new()
    {
        Id = map.Id,
        Difficulty = difficulty,
        LastHex = map.GetHexTileConfig(LastHex) == null ? map.StartingHexName : LastHex,
        UnlockedDifficulties = [.. unlocked],
        TileStates =
        [
            .. map.Tiles.Select(tile => new HexMapState.TileState
            {
                Name = tile.Name,
                GradeCompletion = Deeds.GetValueOrDefault(tile.Name)?.Stars ?? -1,
                SavedTime = Deeds.GetValueOrDefault(tile.Name)?.BattleTime ?? 0,
                Status = CanSee(map, tile) ? HexMapState.FieldStatus.VISIBLE : HexMapState.FieldStatus.HIDDEN,
            }),
        ],
        TierRewardStates = [.. chests.Select(chest => new HexMapState.TierRewardState { Stars = chest.Stars, Claimed = OpenedChests.Contains(chest.Stars) })],
    };
}

static class HexMapStars
{
    /// <summary>All that can be won there.</summary>
    public static int CountStars(this HexMapConfig map) =>
        map.Tiles.Count(tile => tile.Type == HexMapTileConfig.FieldType.Battle) * map.MaxStarsPerBattleCount;
}
