using Thornvale.Server.Company;
using Thornvale.Server.Players;

namespace Thornvale.Server.Guilds;

/// <summary>How strong players are, by their best five heroes. Computed ones are made only where it can't be told without them.</summary>
public sealed class Strengths(ComputedPlayers company, PlayerStore players)
{
    const int Heroes = 5;

    public int PowerOf(int player) => company.Find(player) is { } computed ? computed.BestTeam.Power : players.Look(player) is { } state ? PowerOf(state) : 0;

    public static int PowerOf(Gamestate state) => state.HeroCollection.AllItems.Select(hero => hero.Power).OrderDescending().Take(Heroes).Sum();

    /// <summary>All members together. Those computed ones of a guild are about equal.</summary>
    public int PowerOf(GuildRecord guild)
    {
        var computed = guild.Company.ToArray();
        return guild.People.Sum(PowerOf) + (computed.Length == 0 ? 0 : computed.Length * PowerOf(computed[computed.Length / 2]));
    }

    /// <summary>The place among the computed players, who stand by their strength, of somebody with that power.</summary>
    public int PlaceOf(int power)
    {
        var (from, to) = (0, company.All.Count);
        while (from < to)
        {
            var middle = (from + to) / 2;
            if (company.All[middle].BestTeam.Power < power) from = middle + 1;
            else to = middle;
        }
        return Math.Min(from, company.All.Count - 1);
    }
}
