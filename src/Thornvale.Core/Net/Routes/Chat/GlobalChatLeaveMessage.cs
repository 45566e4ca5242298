/*
 * Leaves a chat channel named by its string id, with no response type declared.
 */
namespace Thornvale.Core.Net.Routes;

public class GlobalChatLeaveMessage : GamestateOnlyMessage<GlobalChatLeaveRequest>
{
    public override string Name => "chatChannel/Leave";
}

public class GlobalChatLeaveRequest : BaseRequestMsg
{
    [JsonProperty("id")] public string ChannelId { get; set; } = "";
}
