/*
 * Asks for a revive in the battle whose id the request carries.
 */
namespace Thornvale.Core.Net.Routes;

public class ReviveMessage : GamestateOnlyMessage<ReviveMessage.Request>
{
    public override string Name => "battle/Revive";

    public class Request : BaseRequestMsg
    {
        public string BattleId { get; set; } = "";
    }
}
