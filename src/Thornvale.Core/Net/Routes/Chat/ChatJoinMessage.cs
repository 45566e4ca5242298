/*
 * Joins a chat channel described by language, number, id and type.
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
    /// Text, unlike the numeric Channel of the request, so the two are not interchangeable.
    /// </summary>
    [JsonProperty("channelId")] public string ChannelId { get; set; } = "";
}
