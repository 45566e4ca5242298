/*
 * Reports that a booster was used in the battle named by BattleId; the booster is given as text.
 */
namespace Thornvale.Core.Net.Routes;

public class BoosterUsedMessage : GamestateOnlyMessage<BoosterUsedMessage.Request>
{
    public override string Name => "battle/BoosterUsed";

    public class Request : BaseRequestMsg
    {
        public string BattleId { get; set; } = "";
        public string Booster { get; set; } = "";
    }
}
