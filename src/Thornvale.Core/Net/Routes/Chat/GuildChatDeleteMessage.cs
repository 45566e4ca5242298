/*
 * Deletes one guild chat message, picked by its integer id, and expects an empty response.
 */
using Thornvale.Core.Model;

namespace Thornvale.Core.Net.Routes;

public class GuildChatDeleteMessage : ResponseOnlyMessage<GuildChatDeleteRequest, EmptyResponse>
{
    public override string Name => "guild/DeleteChatMessage";
}

public class GuildChatDeleteRequest : BaseRequestMsg
{
    public int messageId { get; set; }
}
