/*
 * Receives a guild user refresh, carrying member details that may be null.
 */
namespace Thornvale.Core.Net.Routes;

public class GuildChatRefreshUser : ResponseOnlyBroadcast<GuildChatRefreshUser.ChatUser>
{
    public override string Name => "guild/RefreshUser";

    public class ChatUser
    {
        [JsonProperty("details")] public Member? Details { get; set; }
    }
}
