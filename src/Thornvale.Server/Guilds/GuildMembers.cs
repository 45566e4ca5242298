using System.Collections.Concurrent;
using Thornvale.Core.Model.Json;
using Thornvale.Server.Players;
using Thornvale.Server.Storage;

namespace Thornvale.Server.Guilds;

/// <summary>Which person belongs to which guild. The guild alone decides it; this is for everybody who does not hold the guilds.</summary>
public sealed class GuildMembers
{
    readonly ConcurrentDictionary<int, string> _guilds = [];

    public GuildMembers(Database database)
    {
        foreach (var json in database.Read(connection => connection.List(row => row.GetString(0), "SELECT json FROM shared WHERE kind = @0", nameof(GuildRecord))))
            if (ModelJson.Read<GuildRecord>(json) is { } guild) Enter(guild.Id, [.. guild.People]);
    }

    /// <summary>An empty text for somebody without a guild.</summary>
    public string GuildOf(int player) => _guilds.GetValueOrDefault(player, "");

    /// <summary>Those with people.</summary>
    public IReadOnlyCollection<string> Guilds => [.. _guilds.Values.Distinct()];

    /// <summary>Together with what changes the guild.</summary>
    public void Enter(Consequences what, string guild, int[] people) => what.Also(_ => Enter(guild, people));

    void Enter(string guild, int[] people)
    {
        foreach (var (player, _) in _guilds.Where(entry => entry.Value == guild && !people.Contains(entry.Key)).ToArray()) _guilds.TryRemove(new(player, guild));
        foreach (var player in people) _guilds[player] = guild;
    }
}
