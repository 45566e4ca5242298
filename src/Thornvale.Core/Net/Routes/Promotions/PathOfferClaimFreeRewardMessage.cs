/*
 * Declares the crm/PathOfferClaimFreeReward message, which addresses a reward by promotion id plus
 * index and gets back the list of rewards.
 */
namespace Thornvale.Core.Net.Routes;

public class PathOfferClaimFreeRewardMessage : GamestateWithResponseMessage<PathOfferClaimFreeRewardMessage.Request, PathOfferClaimFreeRewardMessage.Response>
{
    public override string Name => "crm/PathOfferClaimFreeReward";

    public class Request : BaseRequestMsg
    {
        public int PromotionId { get; set; }
        public int Index { get; set; }
    }

    public class Response : BaseResponseMsg
    {
        public List<RewardItem> Rewards { get; set; } = [];
    }
}
