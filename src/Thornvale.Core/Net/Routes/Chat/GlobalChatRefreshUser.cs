/*
 * Receives a user refresh for chat channels, carrying a profile that may be null.
 */
namespace Thornvale.Core.Net.Routes;

public class GlobalChatRefreshUser : ResponseOnlyBroadcast<GlobalChatRefreshUser.ChatUser>
{
    public override string Name => "chatChannel/RefreshUser";

    public class ChatUser
    {
        [JsonProperty("profileInfo")] public ProfileInfo? ProfileInfo { get; set; }
    }
}
