using System.Collections.Concurrent;
using Thornvale.Core.Model.Json;
using Thornvale.Server.Players;
using Thornvale.Server.Storage;

namespace Thornvale.Server.Guilds;

/// <summary>Which person belongs to which guild, and what its events have brought. The guild alone decides it; this is for everybody who does not hold the guilds.</summary>
public sealed class GuildMembers
{
    readonly ComputedGuilds _computed;
    readonly ConcurrentDictionary<int, string> _guilds = [];
    readonly ConcurrentDictionary<string, Dictionary<string, Dictionary<int, int>>> _contributions = [];
    readonly ConcurrentDictionary<string, string> _wars = [];
    readonly ConcurrentDictionary<string, bool> _asked = [];
    readonly ConcurrentDictionary<string, Sign> _signs = [];

    /// <summary>How a guild appears beside its members, computed ones too.</summary>
    sealed record Sign(string Name, string Banner, int[] Members);

    public GuildMembers(Database database, ComputedGuilds computed)
    {
        _computed = computed;
        foreach (var json in database.Read(connection => connection.List(row => row.GetString(0), "SELECT json FROM shared WHERE kind = @0", nameof(GuildRecord))))
            if (ModelJson.Read<GuildRecord>(json) is { } guild)
                Enter(guild.Id, [.. guild.People], ContributionsOf(guild), guild.WarOfTalk, guild.Requests.Count > 0, SignOf(guild));
    }

    /// <summary>An empty text for somebody without a guild.</summary>
    public string GuildOf(int player) => _guilds.GetValueOrDefault(player, "");

    /// <summary>Name and banner of anybody's guild, empty for somebody without one.</summary>
    public (string Name, string Banner) SignOf(int player)
    {
        if (_signs.Values.FirstOrDefault(guild => guild.Members.Contains(player)) is { } sign) return (sign.Name, sign.Banner);
        // whoever is in no list of his own guild was sent away
        return _computed.FindHome(player) is var (id, home) && !_signs.ContainsKey(id) ? (home.Name, home.Banner) : ("", "");
    }

    /// <summary>The points that each member of the player's guild has brought an event.</summary>
    public IReadOnlyDictionary<int, int> ContributionsTo(string eventId, int player) => _contributions.GetValueOrDefault(GuildOf(player), []).GetValueOrDefault(eventId, []);

    /// <summary>The war that the player's guild talks about, or an empty text.</summary>
    public string WarOfTalk(int player) => _wars.GetValueOrDefault(GuildOf(player), "");

    /// <summary>Those with people.</summary>
    public IReadOnlyCollection<string> Guilds => [.. _guilds.Values.Distinct()];

    /// <summary>Those that somebody asks to let him in. Some have no people.</summary>
    public IReadOnlyCollection<string> Asked => [.. _asked.Keys];

    /// <summary>Together with what changes the guild.</summary>
    public void Enter(Consequences what, GuildRecord guild)
    {
        var (id, people, contributions, war, isAsked, sign) = (guild.Id, guild.People.ToArray(), ContributionsOf(guild), guild.WarOfTalk, guild.Requests.Count > 0, SignOf(guild));
        what.Also(_ => Enter(id, people, contributions, war, isAsked, sign));
    }

    /// <summary>It has no people any more.</summary>
    public void Close(Consequences what, string guild) => what.Also(_ => Enter(guild, [], [], "", isAsked: false, sign: null));

    /// <summary>A copy: the guild goes on with its own.</summary>
    static Dictionary<string, Dictionary<int, int>> ContributionsOf(GuildRecord guild) => guild.Details.Events.ToDictionary(entry => entry.Key,
        entry => new Dictionary<int, int>(entry.Value.UsersContributionPoints));

    static Sign SignOf(GuildRecord guild) => new(guild.Details.Name, guild.Details.Banner, guild.Details.MembersIds);

    void Enter(string guild, int[] people, Dictionary<string, Dictionary<int, int>> contributions, string war, bool isAsked, Sign? sign)
    {
        if (isAsked) _asked[guild] = true;
        else _asked.TryRemove(guild, out _);
        if (sign != null) _signs[guild] = sign;
        else _signs.TryRemove(guild, out _);
        (_contributions[guild], _wars[guild]) = (contributions, war);
        foreach (var (player, _) in _guilds.Where(entry => entry.Value == guild && !people.Contains(entry.Key)).ToArray()) _guilds.TryRemove(new(player, guild));
        foreach (var player in people) _guilds[player] = guild;
    }
}
