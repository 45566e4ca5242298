using Thornvale.Client.Services.Referrals;

namespace Thornvale.Social.Referrals;

/// <summary>One prize of a row.</summary>
/// <param name="Press">Takes it, or explains it.</param>
public sealed record ReferralReward(RewardCategory Category, ReferralRewardData Data, bool IsClaimable, bool IsClaimed, Func<Task<Result>> Press);
