/*
 * Describes the guild_war/PlaceTrapDuringWar route, whose request pairs a trap with the team that
 * gets it.
 */
namespace Thornvale.Core.Net.Routes;

public class WarPlaceTrapMessage : GamestateWithGuildMessage<WarPlaceTrapMessage.Request>
{
    public override string Name => "guild_war/PlaceTrapDuringWar";

    public class Request : BaseRequestMsg
    {
        public string TrapId { get; set; } = "";
        public string TeamId { get; set; } = "";
    }
}
