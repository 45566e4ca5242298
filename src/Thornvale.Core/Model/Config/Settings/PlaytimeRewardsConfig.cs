namespace Thornvale.Core.Model.Config;

/// <summary>The rewards for time spent in the game.</summary>
public class PlaytimeRewardsConfig : ConfigTables
{
    public List<PlaytimeReward> Rewards { get; set; } = [];

    public PlaytimeReward? GetRewardWithId(int id) => Rewards.Find(reward => reward.Id == id);
}

public class PlaytimeReward
{
    /// <summary>The tiers are numbered from 1 without gaps.</summary>
    public int Id { get; set; }

    /// <summary>The minutes of play that the tier needs.</summary>
    public int Time { get; set; }
    public RewardItem Reward { get; set; } = new();

    /// <summary>Given besides while the prime boost is active.</summary>
    public RewardItem PrimeReward { get; set; } = new();
}
