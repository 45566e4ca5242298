/*
 * Sends a list of message ids to the developer-message route; MessageId holds several despite its
 * singular name.
 */
namespace Thornvale.Core.Net.Routes;

public class NewsReadDevMessage : GamestateOnlyMessage<NewsReadDevMessageRequest>
{
    public override string Name => "inbox/ReadDeveloperMessage";
}

public class NewsReadDevMessageRequest : BaseRequestMsg
{
    public List<int> MessageId { get; set; } = [];
}
