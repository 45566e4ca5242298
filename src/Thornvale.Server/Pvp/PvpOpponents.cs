using Thornvale.Server.Company;
using Thornvale.Server.Guilds;

namespace Thornvale.Server.Pvp;

/// <summary>Finds eight players near somebody's own place: two below, four beside him, two above, and people first.</summary>
public sealed class PvpOpponents(GameWorld world, PlayerStore players, ComputedPlayers company, PvpStandings standings,
    PlayerDetails details, GuildMembers guilds, Random random)
{
    const int Count = 8, Beside = 75, Range = 300;

    /// <summary>How far from the player's own points each of them should stand.</summary>
    static readonly (int From, int To, int Count)[] Bands = [(-Range, -Beside, 2), (-Beside, Beside, 4), (Beside, Range, 2)];

    /// <param name="before">Those whom he has seen already come again only when there is nobody else.</param>
    public Dictionary<int, SimpleOpponentInfo> Choose(PlayerRequest player, int points, int streak, IReadOnlyCollection<int> before)
    {
        var people = standings.PeopleNear(player.PlayerId, points, Range, Count * 2).ToArray();
        random.Shuffle(people);
        var others = company.All.Select(other => (other.Id, other.Points)).ToArray();
        random.Shuffle(others);
        (int Id, int Points)[] all = [.. people.Concat(others).OrderBy(other => before.Contains(other.Id))];

        var chosen = new List<(int Id, int Points)>();
        foreach (var (from, to, count) in Bands) chosen.AddRange(all.Where(other => other.Points - points >= from && other.Points - points < to).Take(count));
        // At either end of the ranking there is nobody on one side.
        chosen.AddRange(all.Except(chosen).OrderBy(other => Math.Abs(other.Points - points)).Take(Count - chosen.Count));
        Introduce(player, chosen.Select(other => other.Id));
        return chosen.Select(other => Describe(other.Id, other.Points, points, streak)).OfType<SimpleOpponentInfo>()
            .OrderByDescending(other => other.ArenaPoints).ToDictionary(other => other.ProfileInfo.UserId);
    }

    /// <summary>The player's client hears all about them before they are named.</summary>
    public void Introduce(PlayerRequest player, IEnumerable<int> others) =>
        details.Introduce(player, from other in others let state = players.Look(other) where state != null select (other, state));

    /// <summary>A player as the arena shows him to somebody with so many points; nothing when he has left the vale.</summary>
    public SimpleOpponentInfo? Describe(int id, int points, int myPoints, int streak)
    {
        if (players.Look(id) is not { } state) return null;
        var place = standings.PlaceOf(id, points);
        var profile = state.Commander.ToProfileInfo(state.SpecialItems, world.Config.PvpLeaguesConfig.GetLeague(points, place)?.Id ?? "");
        profile.UserId = id;
        var gain = PvpStakes.Gain(world.Economy.Arena, myPoints, points);
        return new()
        {
            ProfileInfo = profile,
            DefenseTeam = PvpTeams.DefenceOf(state).Describe(state, world.Config),
            ArenaPoints = points,
            RankPlace = place,
            PointsChange = gain,
            WinStreakArenaPoints = PvpStakes.StreakPoints(world.Config.PvpBattleConfig.WinStreakConfig.PercentBonusPerLevel, streak, gain),
            BattlefieldName = state.ArenaPvpParticipantData.DefenseBackground,
        };
    }

    /// <summary>The best players, from a place on. They show who fights for them, and not how strong each of them is.</summary>
    public List<SimpleOpponentInfo> Best(PlayerRequest player, int from, int count)
    {
        var all = standings.Best(from + count).Skip(from)
            .Select(other => Describe(other.Id, other.Points, other.Points, streak: 0)).OfType<SimpleOpponentInfo>().ToList();
        Introduce(player, all.Select(other => other.ProfileInfo.UserId));
        foreach (var hero in all.SelectMany(other => other.DefenseTeam.Heroes)) hero.CreatureData = null;
        foreach (var other in all) (other.GuildName, other.GuildBanner) = guilds.SignOf(other.ProfileInfo.UserId);
        return all;
    }
}
