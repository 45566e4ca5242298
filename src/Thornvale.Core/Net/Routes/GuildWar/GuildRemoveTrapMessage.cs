/*
 * Defines the guild_war/RemoveTrap call, which names the team and not the trap.
 */
namespace Thornvale.Core.Net.Routes;

public class GuildRemoveTrapMessage : GamestateWithGuildMessage<GuildRemoveTrapMessage.Request>
{
    public override string Name => "guild_war/RemoveTrap";

    public class Request : BaseRequestMsg
    {
        public string TeamId { get; set; } = "";
    }
}
