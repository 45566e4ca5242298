/*
 * Sends a guild chat message as a type plus nullable content, and gets back the integer id of the
 * message.
 */
namespace Thornvale.Core.Net.Routes;

public class GuildChatSendMessage : ResponseOnlyMessage<GuildChatSendRequest, GuildChatSendResponse>
{
    public override string Name => "guild/SendChatMessage";
}

public class GuildChatSendRequest : BaseRequestMsg
{
    public TextMessageType type { get; set; }
    public MessageContentSend? content { get; set; }
}

public class GuildChatSendResponse
{
    [JsonProperty("messageId")] public int MessageId { get; set; }
}
