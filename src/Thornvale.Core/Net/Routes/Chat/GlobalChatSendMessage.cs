/*
 * Sends to a chat channel by adding its id to the guild send payload.
 */
namespace Thornvale.Core.Net.Routes;

public class GlobalChatSendMessage : ResponseOnlyMessage<GlobalChatSendRequest, GuildChatSendResponse>
{
    public override string Name => "chatChannel/SendChatMessage";
}

public class GlobalChatSendRequest : GuildChatSendRequest
{
    [JsonProperty("id")] public string ChannelId { get; set; } = "";
}
