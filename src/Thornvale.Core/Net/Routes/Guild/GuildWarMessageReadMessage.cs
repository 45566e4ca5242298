/*
 * Names the route that marks the war's pinned message as read; its request adds no fields.
 */
namespace Thornvale.Core.Net.Routes;

public class GuildWarMessageReadMessage : GamestateWithGuildMessage<GuildWarMessageReadMessage.Request>
{
    public override string Name => "guild_war/gs/guild/WarPinnedMessageRead";

    public class Request : BaseRequestMsg;
}
