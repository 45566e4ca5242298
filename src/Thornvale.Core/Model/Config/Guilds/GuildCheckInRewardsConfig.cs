using System.Runtime.Serialization;

namespace Thornvale.Core.Model.Config;

/// <summary>The rewards for the daily visit to the guild, by the shields that its members hang up. Each read replaces the whole table.</summary>
public class GuildCheckInRewardsConfig : List<CheckInRewardConfig>
{
    /// <summary>The highest reward for that many shields. Null when they are too few for any.</summary>
    public CheckInRewardConfig? GetReached(int shields) => this.Where(reward => reward.Tier > 0 && reward.Tier <= shields).MaxBy(reward => reward.Tier);

    [OnDeserializing]
    void Empty(StreamingContext context) => Clear();
}

public class CheckInRewardConfig
{
    public int Tier { get; set; }
    public List<RewardItem> Rewards { get; set; } = [];
}
