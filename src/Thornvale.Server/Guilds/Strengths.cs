using Thornvale.Server.Company;

namespace Thornvale.Server.Guilds;

/// <summary>How strong players are, by their best five heroes. Computed ones are made only where it can't be told without them.</summary>
public sealed class Strengths(GameWorld world, ComputedPlayers company, PlayerStore players)
{
    const int Heroes = 5;

    public int PowerOf(int player) => company.Find(player) is { } computed ? computed.BestTeam.Power : HeroesOf(player) is { } state ? PowerOf(state) : 0;

    public static int PowerOf(Gamestate state) => PowerOf(state, Heroes);

    static int PowerOf(Gamestate state, int heroes) => state.HeroCollection.AllItems.Select(hero => hero.Power).OrderDescending().Take(heroes).Sum();

    /// <summary>With all heroes who may attack in a war: five great ones don't win it.</summary>
    public int ArmyOf(int player) => HeroesOf(player) is { } state ? PowerOf(state, world.Config.GuildWarConfig.MaxUniqueAttackingHeroes) : 0;

    /// <summary>A guild asks for them every few seconds.</summary>
    Gamestate? HeroesOf(int player) => players.Look(player, nameof(Gamestate.HeroCollection));

    /// <summary>All members together. Where computed players are among themselves they are about equal.</summary>
    public int PowerOf(GuildRecord guild)
    {
        var members = guild.Details.MembersIds;
        return guild.People.Any() ? members.Sum(PowerOf) : members.Length == 0 ? 0 : members.Length * PowerOf(members[members.Length / 2]);
    }

    /// <summary>The place among the computed players, who stand by their strength, of somebody with that power.</summary>
    public int PlaceOf(int power) => PlaceOf(power, player => player.BestTeam.Power);

    /// <summary>The place among them of somebody with that army.</summary>
    public int PlaceOfArmy(int army) => PlaceOf(army, player => ArmyOf(player.Id));

    int PlaceOf(int strength, Func<ComputedPlayer, int> strengthOf)
    {
        var (from, to) = (0, company.All.Count);
        while (from < to)
        {
            var middle = (from + to) / 2;
            if (strengthOf(company.All[middle]) < strength) from = middle + 1;
            else to = middle;
        }
        return Math.Min(from, company.All.Count - 1);
    }
}
