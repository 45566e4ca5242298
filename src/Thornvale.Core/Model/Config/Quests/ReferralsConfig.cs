namespace Thornvale.Core.Model.Config;

/// <summary>The rewards for inviting a player and for being invited.</summary>
public class ReferralsConfig : ConfigTables
{
    public List<ReferralRewardData> InvitedRewards { get; set; } = [];
    public List<ReferralRewardData> InvitingRewards { get; set; } = [];
    public ReferralRewardData ExtraReward { get; set; } = new();

    /// <summary>The highest player level at which a code can still be entered.</summary>
    public int MaxLevelToEnterCode { get; set; }
}

public class ReferralRewardData
{
    public int Id { get; set; }
    public int RequiredLevel { get; set; }
    public int RequiredPrestige { get; set; }
    public RewardItem Reward { get; set; } = new();
}
