/*
 * Binds the chat channel broadcast route to a ChatMessage payload.
 */
namespace Thornvale.Core.Net.Routes;

public class GlobalChatBroadcast : ResponseOnlyBroadcast<ChatMessage>
{
    public override string Name => "chatChannel/BroadcastChatMessage";
}
