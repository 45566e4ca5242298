using System.Collections.Concurrent;
using Thornvale.Core.Model.Json;
using Thornvale.Server.Company;
using Thornvale.Server.Guilds;
using Thornvale.Server.Protocol;

namespace Thornvale.Server.Players;

/// <summary>What players see of each other. Who has asked about somebody hears when it changes.</summary>
public sealed class PlayerDetails(Connections connections, GameWorld world, PlayerStore players, GameClock clock)
{
    const int MostHeroes = 5;
    static readonly string[] Visible =
        [nameof(Gamestate.Commander), nameof(Gamestate.SpecialItems), nameof(Gamestate.HeroCollection), nameof(Gamestate.ArenaPvpParticipantData)];

    /// <summary>By the player who is watched and the one who watches: the sections, and how they looked when he last heard of them.</summary>
    readonly ConcurrentDictionary<int, ConcurrentDictionary<int, (UserDetails.Sections[] Sections, string Seen)>> _watchers = [];

    public UserDetails Show(int id, Gamestate state, UserDetails.Sections[] sections, int watcher)
    {
        if (ComputedPlayers.Has(id)) return Describe(id, state, sections); // those never change
        var watchers = _watchers.GetOrAdd(id, _ => []);
        if (watchers.TryGetValue(watcher, out var known)) sections = [.. known.Sections.Union(sections)]; // he goes on watching what he has asked about before
        var details = Describe(id, state, sections);
        watchers[watcher] = (sections, ModelJson.Write(details));
        return details;
    }

    /// <summary>For players whom a reply names: the client would ask for each of them, a few a second.</summary>
    public void Introduce(PlayerRequest player, IEnumerable<(int Id, Gamestate State)> others)
    {
        UserDetails.Sections[] sections = [UserDetails.Sections.BaseInfo, UserDetails.Sections.Top5Heroes];
        var all = others.Where(other => other.Id != player.PlayerId)
            .ToDictionary(other => other.Id, other => Show(other.Id, other.State, sections, player.PlayerId));
        if (all.Count > 0) player.Tell<UserDetailsBroadcast>(player.PlayerId, new UserDetailsAPIResponse { UserDetailsMap = all });
    }

    /// <summary>Tells those who have asked about a player what his request has changed for them.</summary>
    public void Changed(PlayerRequest player)
    {
        if (player.Changed.Any(change => Visible.Contains(change.Part)))
            Tell(player.PlayerId, () => player.State, (watcher, news) => player.Tell<UserDetailsBroadcast>(watcher, news));
    }

    /// <summary>The same for a player who has come or gone.</summary>
    public void Moved(int id) => Tell(id, () => players.Look(id), (watcher, news) => connections.Push<UserDetailsBroadcast>(watcher, news));

    void Tell(int id, Func<Gamestate?> find, Action<int, UserDetailsAPIResponse> tell)
    {
        if (!_watchers.TryGetValue(id, out var watchers)) return;
        foreach (var gone in watchers.Keys.Where(watcher => !connections.IsOnline(watcher))) watchers.TryRemove(gone, out _);
        if (watchers.IsEmpty || find() is not { } state) return;
        foreach (var (watcher, (sections, seen)) in watchers)
        {
            var details = Describe(id, state, sections);
            var now = ModelJson.Write(details);
            if (now == seen) continue;
            watchers[watcher] = (sections, now);
            tell(watcher, new() { UserDetailsMap = { [id] = details } });
        }
    }

    /// <summary>How a player stands below what he has written.</summary>
    public Member Sign(int id, Gamestate state)
    {
        var profile = state.Commander.ToProfileInfo(state.SpecialItems, LeagueOf(state));
        profile.UserId = id;
        return new() { UserId = id, Username = profile.Username, Profile = profile };
    }

    UserDetails Describe(int id, Gamestate state, UserDetails.Sections[] sections)
    {
        var details = new UserDetails();
        if (sections.Contains(UserDetails.Sections.BaseInfo))
        {
            details.BaseInfo = state.Commander.ToUserDetailsBaseInfo(state.SpecialItems, LeagueOf(state));
            (details.BaseInfo.UserId, details.BaseInfo.IsOnline) = (id, connections.IsOnline(id));
            if (!details.BaseInfo.IsOnline)
                details.BaseInfo.LastActivityTimestamp =
                    ComputedPlayers.Has(id) ? CompanyHabits.LastVisitOf(id, clock.Now, clock) : LastVisit.Of(id, players, clock.Now);
            details.BaseInfo.CurrentGuildJoinRequestTimestamp = state.GuildMembershipStatus.Statuses.GetValueOrDefault(state.ClanId)?.JoinRequestTimestamp ?? 0;
        }
        if (sections.Contains(UserDetails.Sections.Top5Heroes))
        {
            var heroes = state.HeroCollection.AllItems.OrderByDescending(hero => hero.Power).Take(MostHeroes).ToArray();
            details.Top5Heroes = new() { UserId = id, Power = heroes.Sum(hero => hero.Power), Heroes = [.. heroes.Select(Describe)] };
        }
        return details;
    }

    /// <summary>Nothing for somebody who does not take part in the arena.</summary>
    string LeagueOf(Gamestate state) => state.ArenaPvpParticipantData.CurrentCycle is { RankingPoints: > 0 } standing
        ? world.Config.PvpLeaguesConfig.GetLeague(standing.RankingPoints, standing.RankingPlace)?.Id ?? "" : "";

    /// <summary>What others may know of a hero.</summary>
    public static SimpleHero Describe(Creature hero) => new()
    {
        Id = hero.Id,
        CreatureConfigId = hero.CreatureConfigId,
        Level = hero.Level,
        Ascension = hero.Ascension,
        Awakening = hero.Awakening,
        Relic = hero.Relic,
        BloodStars = hero.BloodStars,
    };
}
