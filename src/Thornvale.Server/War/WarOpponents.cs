using Thornvale.Server.Guilds;

namespace Thornvale.Server.War;

/// <summary>Finds a computed guild that a guild with people can fight: with those of its members who are about as strong.</summary>
public sealed class WarOpponents(Strengths strengths, PlayerStore players, PlayerDetails details, WarSquads squads, CastleFields fields, WarRanking ranking)
{
    /// <summary>Of the guilds that are nearest in strength, so many come into question, if their armies differ by no more than this share.</summary>
    const int Closest = 4;
    const double Fair = .25;

    /// <summary>
    /// Among those that are about as strong, whoever the guild has not met for longest, and never the same twice in a row if there are others. Stronger ones come last:
    /// where each of them is a tenth stronger they win most fights, and nobody alone makes up for that. Null when people belong to all of them.
    /// </summary>
    /// <param name="met">The guilds of its last wars, the newest last.</param>
    public WarSide? Find(GuildRecord guild, IEnumerable<GuildRecord> all, List<string> met)
    {
        int[] armies = [.. WarParticipants.Active(guild).Select(strengths.ArmyOf).OrderDescending()];
        var (total, average) = (armies.Sum(), armies.Average());
        var (opponent, members) = all
            .Where(other => !other.People.Any() && other.Id != guild.Id && other.Details.MembersIds.Length >= armies.Length)
            .OrderBy(other => Math.Abs(strengths.ArmyOf(other.Details.MembersIds[other.Details.MembersIds.Length / 2]) - average)).Take(Closest)
            .Select(other => (Guild: other, Members: Choose(other, armies)))
            .Where((other, place) => place == 0 || Math.Abs(other.Members.Sum(strengths.ArmyOf) - total) <= Fair * total)
            .OrderBy(other => met.TakeLast(2).Contains(other.Guild.Id)).ThenBy(other => other.Members.Sum(strengths.ArmyOf) > total)
            .ThenBy(other => met.LastIndexOf(other.Guild.Id)).FirstOrDefault();
        return opponent == null ? null : Muster(opponent, members);
    }

    WarSide Muster(GuildRecord guild, List<int> members)
    {
        var castle = new GuildWarDetails();
        foreach (var member in members)
        {
            squads.Prepare(castle, member);
            castle.MembersParticipatedStatus[member] = MemberParticipationStatus.ACTIVE;
        }
        fields.Fill(castle);
        return new()
        {
            GuildId = guild.Id, Name = guild.Details.Name, Banner = guild.Details.Banner, Score = ranking.ScoreOf(guild.Id),
            Players = members.ConvertAll(Describe), Squads = castle.TeamsCollection.Keys.ToDictionary(id => id, id => castle.TeamsCollection.GetItem(id)!),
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

    public Member Describe(int id)
    {
        if (players.Look(id) is not { } state) return new() { UserId = id };
        var member = details.Sign(id, state);
        member.Score = new() { TeamPower = Strengths.PowerOf(state), UserLevel = member.Profile.Level };
        return member;
    }
}
