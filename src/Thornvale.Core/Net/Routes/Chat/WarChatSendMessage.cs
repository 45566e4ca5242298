/*
 * Sends to war chat using the channel send payload.
 */
namespace Thornvale.Core.Net.Routes;

public class WarChatSendMessage : ResponseOnlyMessage<GlobalChatSendRequest, GuildChatSendResponse>
{
    public override string Name => "guild_war_chat/SendChatMessage";
}
