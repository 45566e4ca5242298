namespace Thornvale.Server.Pvp;

/// <summary>What the server remembers of a player in the arena.</summary>
[StoredAs("PvpMemory")]
public sealed class PvpMemory
{
    /// <summary>Who has not fought gets nothing at the end.</summary>
    public int CycleFights { get; set; }
    public int SeasonFights { get; set; }

    /// <summary>The day of the two members below.</summary>
    public DateOnly Day { get; set; }
    public int Battles { get; set; }
    public HashSet<int> ClaimedChests { get; set; } = [];

    /// <summary>Chests of earlier days that he has earned and not taken.</summary>
    public List<int> LeftChests { get; set; } = [];

    /// <summary>Up to then his defence has been attacked.</summary>
    public long DefendedUntil { get; set; }
}
