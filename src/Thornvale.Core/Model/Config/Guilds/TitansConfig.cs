namespace Thornvale.Core.Model.Config;

/// <summary>The rules of fights against a guild's titan. Times are seconds before the titan leaves.</summary>
public class TitansConfig : ConfigTables
{
    public int HeroRegenerationCost { get; set; }
    public Dictionary<int, int> HeroRegenerationCostPerAscension { get; set; } = [];

    /// <summary>The most keys that a player holds.</summary>
    public int KeysForTitan { get; set; }

    /// <summary>From here on the titan takes a break, in which fights are still possible.</summary>
    public int GracePeriod { get; set; }

    /// <summary>From here on no fight is possible.</summary>
    public int NoFightPeriod { get; set; }
}

/// <summary>The price of skipping a titan.</summary>
public class TitanSwipeConfig : ConfigTables
{
    /// <summary>The apples and boosters for one unit of the premium currency.</summary>
    public int ApplesPerHC { get; set; }
    public Dictionary<string, int> BoostersPerHC { get; set; } = [];

    /// <summary>By the player's rank.</summary>
    public int[] TitanSkipHCPricesPerRank { get; set; } = [];
    public Price PrimeDuplicationCost { get; set; }
}
