/*
 * Finishes the current battle without naming it in the request; the response tells its id and its
 * type.
 */
namespace Thornvale.Core.Net.Routes;

public class FinishCurrentBattleMessage : GamestateWithResponseMessage<BaseRequestMsg, FinishCurrentBattleMessage.Response>
{
    public override string Name => "battle/FinishCurrent";

    public class Response
    {
        public string BattleId { get; set; } = "";
        public BattleType BattleType { get; set; }
    }
}
