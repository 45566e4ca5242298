/*
 * Defines the guild/JoinRequested call, whose reply has the shape of guild details.
 */
namespace Thornvale.Core.Net.Routes;

public class GuildJoinRequestedMessage : GuildWithResponseMessage<BaseRequestMsg, GuildJoinRequestedMessage.Response>
{
    public override string Name => "guild/JoinRequested";

    public class Response : GuildDetailsMessage.Response;
}
