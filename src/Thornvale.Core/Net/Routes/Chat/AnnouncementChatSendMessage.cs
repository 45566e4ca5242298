/*
 * Sends to the announcement channel, borrowing the global chat's request and the guild chat's
 * response.
 */
namespace Thornvale.Core.Net.Routes;

public class AnnouncementChatSendMessage : ResponseOnlyMessage<GlobalChatSendRequest, GuildChatSendResponse>
{
    public override string Name => "announcementChatChannel/SendChatMessage";
}
