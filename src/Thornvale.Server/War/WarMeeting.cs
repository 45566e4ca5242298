using Thornvale.Server.Guilds;

namespace Thornvale.Server.War;

/// <summary>Guilds with people that sign up at the same time meet each other, if it can be a fair fight. Others meet a computed one.</summary>
public sealed class WarMeeting(WarStore wars, GuildBook guilds, Strengths strengths, WarOpponents opponents)
{
    /// <summary>How many times as strong as the other one a guild may be.</summary>
    const double TooStrong = 2;

    /// <returns>Whether there is anybody.</returns>
    public bool FindOpponent(Consequences what, WarRecord war)
    {
        var guild = guilds.Open(war.Sides[0].GuildId)!;
        if (FindOther(war, guild) is { } other)
        {
            war.Sides.Add(wars.Find(other.Id)!.Sides[0]);
            wars.Remove(what, other.Id);
        }
        else
        {
            var met = guild.War.Wars.Select(wars.Find).OfType<WarRecord>().SelectMany(past => past.Sides).Select(side => side.GuildId).ToList();
            var free = guilds.All(what.Now).Where(other => wars.Find(other) == null); // if people join it, they are in one war
            if (opponents.Find(guild, free, met) is { } company) war.Sides.Add(company);
        }
        return war.Sides.Count == 2;
    }

    /// <summary>Of those who wait for an opponent, too, whoever is nearest in strength.</summary>
    WarRecord? FindOther(WarRecord war, GuildRecord guild) => wars.All
        .Where(other => other.Id != war.Id && other.Phase == WarPhase.POST_SIGN_UP)
        .Select(other => (War: other, Guild: wars.GuildOf(other.Sides[0]))).Where(other => other.Guild != null)
        .Select(other => (other.War, Odds: Odds(guild, other.Guild!)))
        .Where(other => other.Odds <= TooStrong).OrderBy(other => other.Odds).Select(other => other.War).FirstOrDefault();

    /// <summary>How many times as strong as the other one the stronger guild goes to war.</summary>
    double Odds(GuildRecord one, GuildRecord other)
    {
        var (a, b) = (ArmyOf(one), ArmyOf(other));
        return (double)Math.Max(a, b) / Math.Max(1, Math.Min(a, b));
    }

    int ArmyOf(GuildRecord guild) => WarParticipants.Active(guild).Sum(strengths.ArmyOf);
}
