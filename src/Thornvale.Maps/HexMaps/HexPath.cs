using Field = Thornvale.Core.Model.Config.HexMapTileConfig.FieldType;

namespace Thornvale.Maps.HexMaps;

/// <summary>Finds the way of the player's flag.</summary>
public static class HexPath
{
    /// <summary>The shortest way over visible places, both ends included. It may end on a hidden one; where none leads there, it is empty.</summary>
    public static IReadOnlyList<HexMapTileConfig> Find(HexMapConfig map, HexMapState state, HexMapTileConfig from, HexMapTileConfig to)
    {
        var before = new Dictionary<HexMapTileConfig, HexMapTileConfig?> { [from] = null };
        var frontier = new Queue<HexMapTileConfig>([from]);
        while (frontier.TryDequeue(out var tile) && tile != to)
        {
            if (state.GetStatus(tile.Name) != HexMapState.FieldStatus.VISIBLE) continue;
            foreach (var next in map.GetHexTileNeighbours(tile.Axial))
                if (next.Type != Field.Impassable && before.TryAdd(next, tile)) frontier.Enqueue(next);
        }
        var path = new List<HexMapTileConfig>();
        for (var step = before.ContainsKey(to) ? to : null; step != null; step = before[step]) path.Add(step);
        path.Reverse();
        return path;
    }

    /// <summary>The shortest ways from the start to all places, step by step.</summary>
    public static IEnumerable<(HexMapTileConfig From, HexMapTileConfig To)> Road(HexMapConfig map)
    {
        var start = map.GetHexTileConfig(map.StartingHexName)!;
        var reached = new HashSet<HexMapTileConfig> { start };
        var frontier = new Queue<HexMapTileConfig>(reached);
        while (frontier.TryDequeue(out var from))
            foreach (var to in map.GetHexTileNeighbours(from.Axial).Where(to => to.Type != Field.Impassable && reached.Add(to)))
            {
                frontier.Enqueue(to);
                yield return (from, to);
            }
    }
}
