/*
 * Defines the pending requests call, whose reply reuses the guild list, including its Clans key.
 */
namespace Thornvale.Core.Net.Routes;

public class GuildPendingRequestsMessage : GuildWithResponseMessage<GuildPendingRequestsMessage.Request, GuildPendingRequestsMessage.Response>
{
    /// <summary>
    /// The route itself ends in Message.
    /// </summary>
    public override string Name => "guild/GetPendingRequestsMessage";

    public class Request : BaseRequestMsg;

    public class Response : GuildListMessage.Response;
}
