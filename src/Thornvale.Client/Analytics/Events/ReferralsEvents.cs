/*
 * Builds the events for sharing and entering referral codes, removing friends and claiming
 * rewards. ReferralReward turns the zero-based slot into a player number from 1, so slot 0 is sent
 * as "1" and -1 as "All". An extra reward sends "end_reward" as its Level in place of the reward's
 * id.
 */
namespace Thornvale.Client.Analytics;

/// <summary>Friends who were invited.</summary>
public sealed class ReferralsEvents(AnalyticsContext context) : EventBase(context, EventCategories.GAME_PREPARATION)
{
    /// <summary>
    /// ReferralReward tests only for SENT_REFERRALS and sends "received_referral" for anything
    /// else, so a new member needs a case there.
    /// </summary>
    public enum RewardType { SENT_REFERRALS, RECEIVED_REFERRAL }
    /// <summary>
    /// ReferralsButtonEvent sends the member's number, Click as 0 and Insert as 1, so reordering
    /// changes the data.
    /// </summary>
    public enum ReferralAction { Click, Insert }
    /// <summary>
    /// Also sent as a number, and only for Insert: status 0 gives 0, any other status 1.
    /// </summary>
    public enum ReferralResult { Success, Fail }

    public AnalyticsEvent ShareCode(string userCode) => CreateEvent("share_code").AddParam("User_code", userCode);
    public AnalyticsEvent ReferralPopup(int friendId) => CreateEvent("referral_popup").AddParam("Friend_id", friendId);

    public AnalyticsEvent DeleteReferral(string action, int friendId) =>
        CreateEvent("delete_referral").AddParam("Action", action).AddParam("Friend_id", friendId);

    public AnalyticsEvent AddReferralCode(string action, string userCode) =>
        CreateEvent("add_referral_code").AddParam("Action", action).AddParam("User_code", userCode);

    /// <param name="slot">The friend's, or -1 for all of them.</param>
    public AnalyticsEvent ReferralReward(RewardType type, ReferralRewardData referralRewardData, bool isExtra, int slot) =>
        CreateEvent("referral_reward").AddParam("Type", type == RewardType.SENT_REFERRALS ? "sent_referrals" : "received_referral")
            .AddParam("Level", isExtra ? "end_reward" : $"{referralRewardData.Id}").AddParam("Player", slot == -1 ? "All" : $"{slot + 1}")
            .AddParam("Prestige", referralRewardData.RequiredPrestige).AddParam("Friend_level", referralRewardData.RequiredLevel)
            .AddParam("Prize", referralRewardData.Reward.Name).AddParam("Amount", referralRewardData.Reward.Amount);

    /// <param name="status">What the server said of an entered code: 0 for success.</param>
    public AnalyticsEvent ReferralsButtonEvent(string type, ReferralAction action, int status = 0) =>
        CreateEvent("referrals_button").AddParam("Type", type).AddParam("Action", (object)(int)action)
            .AddParamIfSet("Status", action == ReferralAction.Insert ? (int)(status == 0 ? ReferralResult.Success : ReferralResult.Fail) : null);
}
