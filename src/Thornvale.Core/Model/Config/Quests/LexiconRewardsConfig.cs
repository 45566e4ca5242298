namespace Thornvale.Core.Model.Config;

/// <summary>The rewards for collecting whole families, single heroes and relics.</summary>
public class LexiconRewardsConfig : ConfigTables
{
    public List<LexiconReward> FamilyRewards { get; set; } = [];
    public List<LexiconReward> HeroesRewards { get; set; } = [];
    public List<LexiconRelicReward> RelicsRewards { get; set; } = [];
}

public class LexiconReward
{
    public int BaseAscension { get; set; }
    public RewardItem Reward { get; set; } = new();
}

public class LexiconRelicReward
{
    /// <summary>The number of the rarity.</summary>
    public int Rarity { get; set; }
    public RewardItem Reward { get; set; } = new();
}
