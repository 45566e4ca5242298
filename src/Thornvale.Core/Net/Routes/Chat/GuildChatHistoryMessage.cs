/*
 * Requests a slice of guild chat history through limit and offset; the reply's list starts empty,
 * so an omitted key is not null.
 */
namespace Thornvale.Core.Net.Routes;

public class GuildChatHistoryMessage : ResponseOnlyMessage<GuildChatHistoryRequest, GuildChatHistoryResponse>
{
    public override string Name => "guild/GetChatHistory";
}

public class GuildChatHistoryRequest : BaseRequestMsg
{
    public int limit { get; set; }
    public int offset { get; set; }
}

public class GuildChatHistoryResponse
{
    [JsonProperty("chatHistory")] public List<ChatMessage> ChatHistory { get; set; } = [];
}
