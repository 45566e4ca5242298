/*
 * Binds the guild chat broadcast route to a ChatMessage payload.
 */
namespace Thornvale.Core.Net.Routes;

public class GuildChatBroadcast : ResponseOnlyBroadcast<ChatMessage>
{
    public override string Name => "guild/BroadcastChatMessage";
}
