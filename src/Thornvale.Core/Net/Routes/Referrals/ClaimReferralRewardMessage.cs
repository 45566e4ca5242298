/*
 * Declares the referrals/ClaimReferralReward message, which addresses a reward by id, referral
 * slot and category and gets back a reward id, -1 by default.
 */
namespace Thornvale.Core.Net.Routes;

public class ClaimReferralRewardMessage : GamestateWithResponseMessage<ClaimReferralRewardMessage.Request, ClaimReferralRewardMessage.Response>
{
    public override string Name => "referrals/ClaimReferralReward";

    public class Request : BaseRequestMsg
    {
        public int RewardId { get; set; }
        public int ReferralSlot { get; set; }
        public string RewardCategory { get; set; } = "";
    }

    public class Response
    {
        public int RewardId { get; set; } = -1;
    }
}
