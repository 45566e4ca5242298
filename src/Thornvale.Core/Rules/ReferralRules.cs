namespace Thornvale.Core.Rules;

/// <summary>What friends who were invited bring, and to whom.</summary>
public static class ReferralRules
{
    public const int Slots = 3;

    /// <summary>Prestige weighs first.</summary>
    public static bool IsReached(this ReferralRewardData reward, int prestige, int level) =>
        prestige > reward.RequiredPrestige || prestige == reward.RequiredPrestige && level >= reward.RequiredLevel;

    public static bool IsReached(this ReferralRewardData reward, ReferralSlot slot) => reward.IsReached(slot.MaxPrestigeReached, slot.MaxLevelReached);

    /// <summary>The extra reward is for whoever has brought all his friends that far.</summary>
    public static bool IsReachedByAll(this ReferralRewardData reward, Referrals referrals) =>
        referrals.ReferralSlots.Count > 0 && referrals.ReferralSlots.TrueForAll(slot => reward.IsReached(slot));

    /// <summary>A friend who has gone the whole way stays, and so does his place.</summary>
    public static bool IsSettled(this ReferralsConfig config, ReferralSlot slot) => config.InvitingRewards is [.., var last] && last.IsReached(slot);
}
