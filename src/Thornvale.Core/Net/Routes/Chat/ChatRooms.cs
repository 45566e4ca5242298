/*
 * Declares the calls and broadcasts for chat channels outside the guild. Joining yields a string
 * channel id, and the history, send and leave requests each carry such an id. Payloads are partly
 * shared with guild chat: history and send requests extend the guild ones, and their replies are
 * the guild response types.
 */
namespace Thornvale.Core.Net.Routes;

public class ChatJoinMessage : GamestateWithResponseMessage<ChatJoinRequest, ChatJoinResponse>
{
    public override string Name => "chatChannel/Join";
}

public class ChatJoinRequest : BaseRequestMsg
{
    public string Language { get; set; } = "";
    public int Channel { get; set; }
    public string Id { get; set; } = "";
    public string Type { get; set; } = "";
}

public class ChatJoinResponse
{
    /// <summary>
    /// Read from "channelId" here, while the other requests write their ChannelId as "id".
    /// </summary>
    [JsonProperty("channelId")] public string ChannelId { get; set; } = "";
}

public class GlobalChatBroadcast : ResponseOnlyBroadcast<ChatMessage>
{
    public override string Name => "chatChannel/BroadcastChatMessage";
}

public class GlobalChatHistoryMessage : ResponseOnlyMessage<GlobalChatHistoryRequest, GuildChatHistoryResponse>
{
    public override string Name => "chatChannel/GetChatHistory";
}

/// <summary>
/// Inherits limit and offset, so changing the guild paging fields changes this request too.
/// </summary>
public class GlobalChatHistoryRequest : GuildChatHistoryRequest
{
    [JsonProperty("id")] public string ChannelId { get; set; } = "";
}

public class GlobalChatLeaveMessage : GamestateOnlyMessage<GlobalChatLeaveRequest>
{
    public override string Name => "chatChannel/Leave";
}

public class GlobalChatLeaveRequest : BaseRequestMsg
{
    [JsonProperty("id")] public string ChannelId { get; set; } = "";
}

public class GlobalChatRefreshUser : ResponseOnlyBroadcast<GlobalChatRefreshUser.ChatUser>
{
    public override string Name => "chatChannel/RefreshUser";

    public class ChatUser
    {
        [JsonProperty("profileInfo")] public ProfileInfo? ProfileInfo { get; set; }
    }
}

public class GlobalChatSendMessage : ResponseOnlyMessage<GlobalChatSendRequest, GuildChatSendResponse>
{
    public override string Name => "chatChannel/SendChatMessage";
}

public class GlobalChatSendRequest : GuildChatSendRequest
{
    [JsonProperty("id")] public string ChannelId { get; set; } = "";
}
