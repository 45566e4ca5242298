/*
 * Declares the pathOfDestiny/ClaimReward message, which names its target by a string PodId and
 * receives the rewards as a list.
 */
namespace Thornvale.Core.Net.Routes;

public class PodClaimRewardMessage : GamestateWithResponseMessage<PodClaimRewardMessage.Request, PodClaimRewardMessage.Response>
{
    public override string Name => "pathOfDestiny/ClaimReward";

    public class Request : BaseRequestMsg
    {
        public string PodId { get; set; } = "";
    }

    public class Response : BaseResponseMsg
    {
        public List<RewardItem> Rewards { get; set; } = [];
    }
}
