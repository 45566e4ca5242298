using System.Runtime.Serialization;

namespace Thornvale.Core.Model.Config;

/// <summary>The rewards for the daily visit to the guild, by the guild's tier. Each read replaces the whole table.</summary>
public class GuildCheckInRewardsConfig : List<CheckInRewardConfig>
{
    [OnDeserializing]
    void Empty(StreamingContext context) => Clear();
}

public class CheckInRewardConfig
{
    public int Tier { get; set; }
    public List<RewardItem> Rewards { get; set; } = [];
}
