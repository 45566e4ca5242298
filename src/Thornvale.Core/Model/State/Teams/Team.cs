namespace Thornvale.Core.Model.State;

/// <summary>Who stands where in a battle, who leads, and what comes along.</summary>
public class Team
{
    public const int HERO_SLOTS = 5;
    public const int BOOSTER_SLOTS = 4;
    public const int Nobody = -1;

    /// <summary>Four stand around the middle in wars of guilds.</summary>
    public const int GUILD_WAR_HERO_SLOTS = 4;
    /// <summary>So many machines of a kind go along in a war.</summary>
    public const int MACHINES_OF_A_KIND = 2;

    public string Name { get; set; } = "";
    public int LeaderSlot { get; set; }
    /// <summary>An empty text is an empty slot.</summary>
    public string[] Boosters { get; set; } = EmptyBoosters(BOOSTER_SLOTS);
    /// <summary>Hero ids; -1 is an empty slot.</summary>
    public int[] Heroes { get; set; } = EmptyHeroes(HERO_SLOTS);
    public int DragonId { get; set; }
    public int Power { get; set; }
    /// <summary>The index among the saved teams of its kind.</summary>
    public int IndexPerType { get; set; }
    public bool IsUsedLast { get; set; }

    /// <summary>What the saved teams for a kind of battle are called.</summary>
    /// <param name="id">Which dungeon; the other kinds need none.</param>
    public static string NameFor(BattleType battleType, string id = "") => battleType == BattleType.DUNGEON ? $"{battleType}+{id}" : battleType.ToString();

    public static Team Empty(int heroSlots, string name, int dragonId) => new() { Name = name, DragonId = dragonId, Heroes = EmptyHeroes(heroSlots) };

    public int GetLeaderHero() => LeaderSlot >= 0 && LeaderSlot < Heroes.Length ? Heroes[LeaderSlot] : Nobody;

    public Team Clone()
    {
        var clone = (Team)MemberwiseClone();
        clone.Boosters = [.. Boosters, .. EmptyBoosters(BOOSTER_SLOTS - Boosters.Length)];
        clone.Heroes = [.. Heroes, .. EmptyHeroes((Name == nameof(BattleType.GUILD_WAR) ? GUILD_WAR_HERO_SLOTS : HERO_SLOTS) - Heroes.Length)];
        return clone;
    }

    static string[] EmptyBoosters(int count) => [.. Enumerable.Repeat("", Math.Max(0, count))];
    static int[] EmptyHeroes(int count) => [.. Enumerable.Repeat(Nobody, Math.Max(0, count))];
}
