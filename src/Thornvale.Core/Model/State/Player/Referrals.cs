namespace Thornvale.Core.Model.State;

public class Referrals
{
    public int ReferrerId { get; set; } = -1;
    public bool Removed { get; set; }
    /// <summary>The server names only those that are new.</summary>
    public List<int> ClaimedRewards { get; set; } = [];
    [Replaced] public List<ReferralSlot> ReferralSlots { get; set; } = [];
}

public class ReferralSlot
{
    public int ReferralId { get; set; } = -1;
    public bool IsEmpty { get; set; } = true;
    public int MaxLevelReached { get; set; }
    public int MaxPrestigeReached { get; set; }
    public List<int> ClaimedRewards { get; set; } = [];
    public ProfileInfo? ProfileInfo { get; set; }
}
