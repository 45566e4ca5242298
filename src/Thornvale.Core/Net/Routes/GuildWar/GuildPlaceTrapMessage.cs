/*
 * Defines the guild_war/PlaceTrap call, which ties a trap to a team, not to a field.
 */
namespace Thornvale.Core.Net.Routes;

public class GuildPlaceTrapMessage : GamestateWithGuildMessage<GuildPlaceTrapMessage.Request>
{
    public override string Name => "guild_war/PlaceTrap";

    public class Request : BaseRequestMsg
    {
        public string TrapId { get; set; } = "";
        public string TeamId { get; set; } = "";
    }
}
