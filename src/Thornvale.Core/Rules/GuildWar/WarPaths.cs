namespace Thornvale.Core.Rules.GuildWar;

/// <summary>Which fields a guild can reach in the war: those beside a field that it holds, back to its own gate.</summary>
/// <param name="connections">Neighbours, by the ids that fields have in this war.</param>
/// <param name="guildId">Who wants to get there.</param>
public sealed class WarPaths(FieldStateCollection fields, IReadOnlyList<string[]> connections, string guildId, long now)
{
    /// <summary>The guild's own gate; while that is lost, or won back only lately, the field behind it.</summary>
    /// <param name="hasBase">That is a field of its own, and not the treasure house.</param>
    public bool PathExists(string end, bool hasBase)
    {
        var (gate, treasure) = (FindOwn(WarMap.Gate), FindOwn(WarMap.TreasureHouse));
        if (end == treasure || end == gate && !hasBase) return true;
        return CheckPath(gate != null && IsPassable(gate) ? gate : hasBase ? FindOwn(WarMap.Base) : treasure, end);
    }

    string? FindOwn(string interactiveId) =>
        Array.Find(fields.Keys, key => fields.GetItem(key) is { } field && field.GuildBaseOwner == guildId && field.InteractiveFieldId == interactiveId);

    /// <summary>Whether the fields between them are all held. The two themselves need not be.</summary>
    public bool CheckPath(string? start, string end)
    {
        if (string.IsNullOrEmpty(start)) return false;
        var visited = new HashSet<string> { start };
        var open = new Stack<string>(visited);
        while (open.TryPop(out var field))
        {
            if (field == end) return true;
            foreach (var connection in connections.Where(connection => connection.Contains(field)))
                if (Array.FindLast(connection, other => other != field) is { } next && (next == end || IsPassable(next)) && visited.Add(next))
                    open.Push(next);
        }
        return false;
    }

    bool IsPassable(string id) => fields.GetItem(id) is { } field && field.GuildCurrentOwner == guildId && now >= field.GracePeriodTimestamp;
}
