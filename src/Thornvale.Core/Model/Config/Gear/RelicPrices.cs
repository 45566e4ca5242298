/*
 * Holds what relics cost to raise and what selling them gives, in rows marked with rarity and
 * level. There is no lookup here: callers search the lists themselves and must expect that a pair
 * has no row.
 */
namespace Thornvale.Core.Model.Config;

public class RelicsLevelCostConfig : ConfigTables
{
    public List<RelicLevelCostConfig> RelicsLevels { get; set; } = [];
}

/// <summary>The price of raising a relic to a level.</summary>
public class RelicLevelCostConfig
{
    public CreatureRarity Rarity { get; set; }
    public int Level { get; set; }
    public Price Cost { get; set; }
}

public class RelicsSellRewardConfig : ConfigTables
{
    public List<RelicSellRewardConfig> Rewards { get; set; } = [];
}

public class RelicSellRewardConfig
{
    public CreatureRarity Rarity { get; set; }
    public int Level { get; set; }
    public RewardItem Reward { get; set; } = new();
}
