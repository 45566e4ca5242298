/*
 * Declares the sparring/FinishBattle message, whose request carries no result fields.
 */
namespace Thornvale.Core.Net.Routes;

public class FinishSparringBattleMessage : GamestateOnlyMessage<FinishSparringBattleMessage.Request>
{
    public override string Name => "sparring/FinishBattle";

    public class Request : BaseRequestMsg;
}
