namespace Thornvale.Core.Model.Config;

/// <summary>What the next upgrades of a piece of gear cost and give, as the server computes it.</summary>
public class GearUpgradeInfo
{
    public GearUpgradeStatus UpgradeStatus { get; set; }
    public int MaxLevel { get; set; }
    public int MainValueNext { get; set; }
    public int MainValueMax { get; set; }
    public int SuccessRate { get; set; }

    /// <summary>The cost of one attempt.</summary>
    public int Cost { get; set; }

    /// <summary>The cost of a certain upgrade from each level to the next.</summary>
    public int[] GuaranteeUpgradeCost { get; set; } = [];
}

public enum GearUpgradeStatus
{
    AVAILABLE,
    REACHED_MAX_LEVEL,
    INSUFFICIENT_COINS,
}
