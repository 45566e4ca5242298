using System.Collections.Concurrent;
using Thornvale.Core.Model.Json;
using Thornvale.Server.Company;
using Thornvale.Server.Storage;

namespace Thornvale.Server.Guilds;

/// <summary>
/// Who belongs to which guild, and what else of it concerns others. The guild alone decides it; this is for everybody who does not hold the guilds.
/// </summary>
public sealed class GuildMembers
{
    readonly ComputedGuilds _computed;
    readonly ConcurrentDictionary<int, string> _guildOf = [];
    readonly ConcurrentDictionary<string, Summary> _guilds = [];

    /// <param name="Members">Computed ones, too.</param>
    /// <param name="Contributions">What each member has brought each event.</param>
    sealed record Summary(string Name, string Banner, int[] Members, string WarOfTalk, bool IsAsked, Dictionary<string, Dictionary<int, int>> Contributions)
    {
        /// <summary>A copy: the guild goes on with its own.</summary>
        public static Summary Of(GuildRecord guild) =>
            new(guild.Details.Name, guild.Details.Banner, [.. guild.Details.MembersIds], guild.WarOfTalk,
                guild.Requests.Count > 0 || !guild.People.Any(), // older servers have kept some after their answer, and the next look at them ends that
                guild.Details.Events.ToDictionary(entry => entry.Key, entry => new Dictionary<int, int>(entry.Value.UsersContributionPoints)));
    }

    public GuildMembers(Database database, ComputedGuilds computed)
    {
        _computed = computed;
        var stored = StoredAsAttribute.NameOf(typeof(GuildRecord));
        foreach (var json in database.Read(connection => connection.List(row => row.GetString(0), "SELECT json FROM shared WHERE kind = @0", stored)))
            if (ModelJson.Read<GuildRecord>(json) is { } guild) Enter(guild.Id, Summary.Of(guild));
    }

    /// <summary>An empty text for somebody without a guild.</summary>
    public string GuildOf(int player) => _guildOf.GetValueOrDefault(player, "");

    /// <summary>Name and banner of anybody's guild, empty for somebody without one.</summary>
    public (string Name, string Banner) SignOf(int player)
    {
        if (_guilds.Values.FirstOrDefault(guild => guild.Members.Contains(player)) is { } own) return (own.Name, own.Banner);
        // whoever is in no list of his own guild was sent away
        return _computed.FindHome(player) is var (id, home) && !_guilds.ContainsKey(id) ? (home.Name, home.Banner) : ("", "");
    }

    /// <summary>The points that each member of the player's guild has brought an event.</summary>
    public IReadOnlyDictionary<int, int> ContributionsTo(string eventId, int player) =>
        _guilds.GetValueOrDefault(GuildOf(player))?.Contributions.GetValueOrDefault(eventId) ?? [];

    /// <summary>The war that the player's guild talks about, or an empty text.</summary>
    public string WarOfTalk(int player) => _guilds.GetValueOrDefault(GuildOf(player))?.WarOfTalk ?? "";

    /// <summary>Those with people.</summary>
    public IReadOnlyCollection<string> Guilds => [.. _guildOf.Values.Distinct()];

    /// <summary>Those that somebody asks to let him in. Some have no people.</summary>
    public IReadOnlyCollection<string> Asked => [.. _guilds.Where(guild => guild.Value.IsAsked).Select(guild => guild.Key)];

    /// <summary>Together with what changes the guild.</summary>
    public void Enter(Consequences what, GuildRecord guild)
    {
        var (id, summary) = (guild.Id, Summary.Of(guild));
        what.Also(_ => Enter(id, summary));
    }

    /// <summary>It has no people any more.</summary>
    public void Close(Consequences what, string guild) => what.Also(_ =>
    {
        _guilds.TryRemove(guild, out var _);
        Settle(guild, []);
    });

    void Enter(string guild, Summary summary)
    {
        _guilds[guild] = summary;
        Settle(guild, [.. summary.Members.Where(member => !ComputedPlayers.Has(member))]);
    }

    void Settle(string guild, int[] people)
    {
        foreach (var (player, _) in _guildOf.Where(entry => entry.Value == guild && !people.Contains(entry.Key)).ToArray()) _guildOf.TryRemove(new(player, guild));
        foreach (var player in people) _guildOf[player] = guild;
    }
}
