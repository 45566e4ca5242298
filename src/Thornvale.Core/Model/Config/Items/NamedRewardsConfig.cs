namespace Thornvale.Core.Model.Config;

/// <summary>Bundles of rewards that features look up by a fixed name.</summary>
public class NamedRewardsConfig : Dictionary<string, NamedRewardConfig>;

public class NamedRewardConfig
{
    public RewardItem[] Rewards { get; set; } = [];
}
