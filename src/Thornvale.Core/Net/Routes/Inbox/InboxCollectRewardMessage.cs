/*
 * Binds the inbox reward route to a request with one reward id and a response whose prize may be
 * null.
 */
namespace Thornvale.Core.Net.Routes;

public class InboxCollectRewardMessage : GamestateWithResponseMessage<InboxCollectRewardRequest, InboxCollectRewardMessage.Response>
{
    public override string Name => "inbox/CollectReward";

    public class Response
    {
        public RewardItem? Prize { get; set; }
    }
}

public class InboxCollectRewardRequest : BaseRequestMsg
{
    public int RewardId { get; set; }
}
