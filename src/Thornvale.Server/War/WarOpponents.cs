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

    /// <summary>Null when people belong to all of them.</summary>
    public WarSide? Find(GuildRecord guild, IEnumerable<GuildRecord> all)
    {
        var armies = WarBook.Active(guild).Select(strengths.ArmyOf).OrderDescending().ToArray();
        var opponent = all.Where(other => !other.People.Any() && other.Id != guild.Id && other.Details.MembersIds.Length >= armies.Length)
            .MinBy(other => Math.Abs(strengths.ArmyOf(other.Details.MembersIds[other.Details.MembersIds.Length / 2]) - armies.Average())); // they are about equal
        if (opponent == null) return null;
        var (free, chosen) = (opponent.Details.MembersIds.ToList(), new List<int>());
        foreach (var army in armies)
        {
            chosen.Add(free.MinBy(id => Math.Abs(strengths.ArmyOf(id) - army)));
            free.Remove(chosen[^1]);
        }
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
