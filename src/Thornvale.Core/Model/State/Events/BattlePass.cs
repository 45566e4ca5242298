namespace Thornvale.Core.Model.State;

public class BattlePass
{
    public int[] UnlockedPremiumPasses { get; set; } = [];
    /// <summary>By prestige.</summary>
    public Dictionary<int, BattlePassPrestigeState> PrestigeStates { get; set; } = [];
}

public class BattlePassPrestigeState
{
    public long ExpireTimestamp { get; set; }
    public int Levels { get; set; }
    public int[] ClaimedFreeRewards { get; set; } = [];
    public int[] ClaimedPremiumRewards { get; set; } = [];
    public Dictionary<string, BattlePassRewardsList> PreparedFreeRewards { get; set; } = [];
    public Dictionary<string, BattlePassRewardsList> PreparedPremiumRewards { get; set; } = [];
}

public class BattlePassRewardsList
{
    public RewardItem[] Rewards { get; set; } = [];
}
