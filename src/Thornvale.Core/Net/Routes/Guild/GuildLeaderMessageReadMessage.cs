/*
 * Names the guild/LeaderMessageRead route; its request type adds no fields.
 */
namespace Thornvale.Core.Net.Routes;

public class GuildLeaderMessageReadMessage : GamestateWithGuildMessage<GuildLeaderMessageReadMessage.Request>
{
    public override string Name => "guild/LeaderMessageRead";

    public class Request : BaseRequestMsg;
}
