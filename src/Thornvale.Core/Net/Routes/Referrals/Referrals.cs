/*
 * Declares the referral messages: getting a code, checking one, claiming a reward, removing a
 * referral and a broadcast about updates. Integer results in the responses start at -1, so a field
 * absent from the reply can be told from a real 0. The response classes do not derive from
 * BaseResponseMsg.
 */
namespace Thornvale.Core.Net.Routes;

public class CheckReferralCodeMessage : GamestateWithResponseMessage<CheckReferralCodeMessage.Request, CheckReferralCodeMessage.Response>
{
    public override string Name => "referrals/CheckReferralCode";

    public class Request : BaseRequestMsg
    {
        public string ReferralCode { get; set; } = "";
    }

    public class Response
    {
        public int CodeStatus { get; set; } = -1;
    }
}

public class ClaimReferralRewardMessage : GamestateWithResponseMessage<ClaimReferralRewardMessage.Request, ClaimReferralRewardMessage.Response>
{
    public override string Name => "referrals/ClaimReferralReward";

    public class Request : BaseRequestMsg
    {
        public int RewardId { get; set; }
        /// <summary>
        /// Sent beside the reward id and category, so the claim also says which referral slot it is
        /// for.
        /// </summary>
        public int ReferralSlot { get; set; }
        public string RewardCategory { get; set; } = "";
    }

    public class Response
    {
        public int RewardId { get; set; } = -1;
    }
}

public class GetReferralCodeMessage : ResponseOnlyMessage<GetReferralCodeMessage.Request, GetReferralCodeMessage.Response>
{
    public override string Name => "referrals/GetReferralCode";

    public class Request : BaseRequestMsg;

    public class Response
    {
        public string ReferralCode { get; set; } = "";
    }
}

public class ReferralUpdateBroadcast : GamestateOnlyBroadcast
{
    public override string Name => "referrals/GetReferralUpdateInfo";
}

public class RemoveReferralMessage : GamestateWithResponseMessage<RemoveReferralMessage.Request, RemoveReferralMessage.Response>
{
    public override string Name => "referrals/RemoveReferral";

    public class Request : BaseRequestMsg
    {
        /// <summary>
        /// Starts at -1 rather than 0, so an unset id stands out in the request.
        /// </summary>
        public int ReferralId { get; set; } = -1;
    }

    public class Response
    {
        /// <summary>
        /// Reports a slot, not the ReferralId that was sent, so the two must not be compared.
        /// </summary>
        public int RemovedSlot { get; set; } = -1;
    }
}
