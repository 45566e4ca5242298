namespace Thornvale.Client.Contracts.Events;

/// <summary>What one level of the battle pass gives, and what of it the player has.</summary>
/// <param name="Level">Counted from 1.</param>
public sealed record BattlePassLevelInfo(int Level, BattlePassRewardStatus FreeRewardStatus, BattlePassRewardStatus PremiumRewardStatus,
    IReadOnlyList<RewardItem> FreeRewards, IReadOnlyList<RewardItem> PremiumRewards);

public enum BattlePassRewardStatus { LOCKED, CLAIMABLE, CLAIMED }
