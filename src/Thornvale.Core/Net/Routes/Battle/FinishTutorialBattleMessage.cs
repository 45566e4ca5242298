/*
 * Reports the end of the tutorial battle with a request that adds no fields.
 */
namespace Thornvale.Core.Net.Routes;

public class FinishTutorialBattleMessage : GamestateOnlyMessage<FinishTutorialBattleMessage.Request>
{
    public override string Name => "battle/FinishTutorial";

    public class Request : BaseRequestMsg;
}
