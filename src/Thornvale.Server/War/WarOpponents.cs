using System.Globalization;
using Thornvale.Server.Guilds;

namespace Thornvale.Server.War;

/// <summary>Finds a computed guild that a guild with people can fight: with those of its members who are about as strong.</summary>
public sealed class WarOpponents(GameWorld world, Strengths strengths, PlayerStore players, PlayerDetails details, WarSquads squads)
{
    /// <summary>How many times as strong as the other one the stronger guild goes to war.</summary>
    public double Odds(GuildRecord one, GuildRecord other)
    {
        var (a, b) = (ArmyOf(one), ArmyOf(other));
        return (double)Math.Max(a, b) / Math.Max(1, Math.Min(a, b));

        int ArmyOf(GuildRecord guild) => WarBook.Active(guild).Sum(strengths.ArmyOf);
    }

    /// <summary>Among those that are about as strong, whoever the guild has not met for longest. Null when people belong to all of them.</summary>
    /// <param name="met">The guilds of its last wars, the newest last.</param>
    public WarSide? Find(GuildRecord guild, IEnumerable<GuildRecord> all, List<string> met)
    {
        const int Closest = 4;
        const double Fair = .25;
        var armies = WarBook.Active(guild).Select(strengths.ArmyOf).OrderDescending().ToArray();
        var (opponent, chosen) = all.Where(other => !other.People.Any() && other.Id != guild.Id && other.Details.MembersIds.Length >= armies.Length)
            .OrderBy(other => Math.Abs(strengths.ArmyOf(other.Details.MembersIds[other.Details.MembersIds.Length / 2]) - armies.Average()))
            .Take(Closest).Select(other => (Guild: other, Members: Choose(other, armies)))
            .Where((other, place) => place == 0 || Math.Abs(other.Members.Sum(strengths.ArmyOf) - armies.Sum()) <= Fair * armies.Sum())
            .OrderBy(other => met.LastIndexOf(other.Guild.Id)).FirstOrDefault();
        if (opponent == null) return null;
        var castle = new GuildWarDetails();
        foreach (var member in chosen)
        {
            squads.Prepare(castle, member);
            castle.MembersParticipatedStatus[member] = MemberParticipationStatus.ACTIVE;
        }
        squads.Fill(castle);
        return new()
        {
            GuildId = opponent.Id, Name = opponent.Details.Name, Banner = opponent.Details.Banner, Score = ScoreOf(opponent.Id), Players = chosen.ConvertAll(Describe),
            Squads = castle.TeamsCollection.Keys.ToDictionary(id => id, id => castle.TeamsCollection.GetItem(id)!),
        };
    }

    /// <summary>For each of these armies the member whose own comes closest.</summary>
    List<int> Choose(GuildRecord guild, int[] armies)
    {
        var (free, chosen) = (guild.Details.MembersIds.ToList(), new List<int>());
        foreach (var army in armies)
        {
            chosen.Add(free.MinBy(id => Math.Abs(strengths.ArmyOf(id) - army)));
            free.Remove(chosen[^1]);
        }
        return chosen;
    }

    /// <summary>The longer the list, the stronger the guild: their places are their scores.</summary>
    public int ScoreOf(string computedGuild)
    {
        var leagues = world.Config.GuildWarLobbyConfig.Leagues;
        return leagues[1].RankingPoints / 2
            + int.Parse(computedGuild, CultureInfo.InvariantCulture) * (leagues[^1].RankingPoints - leagues[1].RankingPoints / 2) / world.Company.Guilds.Count;
    }

    public Member Describe(int id)
    {
        if (players.Look(id) is not { } state) return new() { UserId = id };
        var member = details.Sign(id, state);
        member.Score = new() { TeamPower = strengths.PowerOf(id), UserLevel = member.Profile.Level };
        return member;
    }
}
