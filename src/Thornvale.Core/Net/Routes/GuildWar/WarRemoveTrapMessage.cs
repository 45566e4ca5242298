/*
 * Describes the guild_war/RemoveTrapDuringWar route, whose request names a team and no trap.
 */
namespace Thornvale.Core.Net.Routes;

public class WarRemoveTrapMessage : GamestateWithGuildMessage<WarRemoveTrapMessage.Request>
{
    public override string Name => "guild_war/RemoveTrapDuringWar";

    public class Request : BaseRequestMsg
    {
        public string TeamId { get; set; } = "";
    }
}
