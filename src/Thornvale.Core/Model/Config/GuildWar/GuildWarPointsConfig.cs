/*
 * Holds the numbers for the chests that members fill in a guild war: the points that a chest needs
 * and those that battles, donations and victories earn. These classes only carry values; whoever
 * awards points has to apply the limits.
 */
namespace Thornvale.Core.Model.Config;

public class GuildWarIndividualChestConfig
{
    /// <summary>The points that fill one chest.</summary>
    public int PointsForReward { get; set; }
}

public class GuildWarPointsConfig
{
    public IndividualChestPoints IndividualChestPoints { get; set; } = new();
}

/// <summary>How members earn points for their own chest, and how many at most.</summary>
public class IndividualChestPoints
{
    /// <summary>
    /// Offense and Defense share a type but are separate objects, so attacks and defences can have
    /// their own points and limit.
    /// </summary>
    public BattlePoints Offense { get; set; } = new();
    public BattlePoints Defense { get; set; } = new();
    public BankDonationPoints BankDonation { get; set; } = new();
    public WarVictoryPoints WarVictory { get; set; } = new();
    /// <summary>
    /// Stands beside the limits of the single sources, which may add up to more than this.
    /// </summary>
    public int TotalLimit { get; set; }

    public class BattlePoints
    {
        public int Limit { get; set; }
        public int Win { get; set; }
        public int Loss { get; set; }
    }

    public class BankDonationPoints
    {
        public int Limit { get; set; }
        public int PointsPerHundredCoins { get; set; }
    }

    public class WarVictoryPoints
    {
        public int Limit { get; set; }
        public int WithTreasury { get; set; }
        public int WithoutTreasury { get; set; }
    }
}
