/*
 * Groups three inbox calls: collecting a reward, marking developer messages as read and removing
 * notifications. Only the reward call has a response type of its own; the other two declare just a
 * request.
 */
namespace Thornvale.Core.Net.Routes;

public class InboxCollectRewardMessage : GamestateWithResponseMessage<InboxCollectRewardRequest, InboxCollectRewardMessage.Response>
{
    public override string Name => "inbox/CollectReward";

    public class Response
    {
        /// <summary>
        /// Null when no prize was filled in, so check it before use.
        /// </summary>
        public RewardItem? Prize { get; set; }
    }
}

public class InboxCollectRewardRequest : BaseRequestMsg
{
    public int RewardId { get; set; }
}

public class NewsReadDevMessage : GamestateOnlyMessage<NewsReadDevMessageRequest>
{
    public override string Name => "inbox/ReadDeveloperMessage";
}

public class NewsReadDevMessageRequest : BaseRequestMsg
{
    /// <summary>
    /// A list despite the singular name, so one request can cover several messages.
    /// </summary>
    public List<int> MessageId { get; set; } = [];
}

public class RemoveNotificationsMessage : GamestateOnlyMessage<RemoveNotificationsRequest>
{
    public override string Name => "notification/Remove";
}

public class RemoveNotificationsRequest : BaseRequestMsg
{
    public List<int> Ids { get; set; } = [];
}
