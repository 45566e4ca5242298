namespace Thornvale.Server.Company;

/// <summary>Those who are always there: opponents in the arena, members of guilds, somebody to fight a war with.</summary>
public sealed class ComputedPlayers(GameWorld world)
{
    /// <summary>Their ids go down from here; -1 means nobody, and others below 0 have a meaning of their own, too.</summary>
    const int FirstId = -10001;

    (string Hash, ComputedPlayer[] Players) _made = ("", []);

    public static bool Has(int id) => id <= FirstId;

    /// <summary>From the weakest to the strongest.</summary>
    public IReadOnlyList<ComputedPlayer> All
    {
        get
        {
            var made = _made;
            if (made.Hash == world.HeroesHash) return made.Players;
            var plan = world.Company.Players;
            var last = Math.Max(1f, plan.Count - 1);
            return (_made = (world.HeroesHash,
                [.. plan.Select((player, index) => new ComputedPlayer(world, FirstId - index, player.Key, player.Value, index / last))])).Players;
        }
    }

    /// <summary>Among all, from 0 for the weakest.</summary>
    public static int PlaceOf(int id) => FirstId - id;

    public ComputedPlayer? Find(int id) => Has(id) ? All.ElementAtOrDefault(PlaceOf(id)) : null;
}
