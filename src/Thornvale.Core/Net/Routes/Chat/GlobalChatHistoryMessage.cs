/*
 * Requests channel history by adding a channel id to the guild paging fields, reusing the guild
 * response.
 */
namespace Thornvale.Core.Net.Routes;

public class GlobalChatHistoryMessage : ResponseOnlyMessage<GlobalChatHistoryRequest, GuildChatHistoryResponse>
{
    public override string Name => "chatChannel/GetChatHistory";
}

public class GlobalChatHistoryRequest : GuildChatHistoryRequest
{
    [JsonProperty("id")] public string ChannelId { get; set; } = "";
}
