/*
 * Declares the guild chat calls and broadcasts, plus the send calls for the announcement and war
 * channels. Each message class binds a route name to its payload types through its generic base,
 * and the plain classes hold those payloads. The announcement and war sends take
 * GlobalChatSendRequest, so they carry a channel id, which the guild send lacks.
 */
using Thornvale.Core.Model;

namespace Thornvale.Core.Net.Routes;

public class AnnouncementChatSendMessage : ResponseOnlyMessage<GlobalChatSendRequest, GuildChatSendResponse>
{
    public override string Name => "announcementChatChannel/SendChatMessage";
}

public class GuildChatBroadcast : ResponseOnlyBroadcast<ChatMessage>
{
    public override string Name => "guild/BroadcastChatMessage";
}

public class GuildChatDeleteMessage : ResponseOnlyMessage<GuildChatDeleteRequest, EmptyResponse>
{
    public override string Name => "guild/DeleteChatMessage";
}

public class GuildChatDeleteRequest : BaseRequestMsg
{
    public int messageId { get; set; }
}

public class GuildChatHistoryMessage : ResponseOnlyMessage<GuildChatHistoryRequest, GuildChatHistoryResponse>
{
    public override string Name => "guild/GetChatHistory";
}

public class GuildChatHistoryRequest : BaseRequestMsg
{
    /// <summary>
    /// With no JsonProperty, the lower-case member names supply the JSON keys, so renaming them can
    /// change the request.
    /// </summary>
    public int limit { get; set; }
    public int offset { get; set; }
}

public class GuildChatHistoryResponse
{
    /// <summary>
    /// Starts empty, so a reply that omits the key leaves an empty list.
    /// </summary>
    [JsonProperty("chatHistory")] public List<ChatMessage> ChatHistory { get; set; } = [];
}

public class GuildChatRefreshUser : ResponseOnlyBroadcast<GuildChatRefreshUser.ChatUser>
{
    public override string Name => "guild/RefreshUser";

    public class ChatUser
    {
        [JsonProperty("details")] public Member? Details { get; set; }
    }
}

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

public class WarChatSendMessage : ResponseOnlyMessage<GlobalChatSendRequest, GuildChatSendResponse>
{
    public override string Name => "guild_war_chat/SendChatMessage";
}
