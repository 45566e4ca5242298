/*
 * Declares the pvp/ClaimReward message, where a flag tells a cycle reward from the other kind and
 * the response lists prizes.
 */
namespace Thornvale.Core.Net.Routes;

public class PvpClaimRewardMessage : GamestateWithResponseMessage<PvpClaimRewardMessage.Request, PvpClaimRewardMessage.Response>
{
    public override string Name => "pvp/ClaimReward";

    public class Request : BaseRequestMsg
    {
        public bool IsCycleReward { get; set; }
    }

    public class Response
    {
        public List<RewardItem> Prizes { get; set; } = [];
    }
}
