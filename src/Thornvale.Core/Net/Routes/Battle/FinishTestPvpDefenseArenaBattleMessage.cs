/*
 * Ends a test battle against the defense team with a request that adds no fields.
 */
namespace Thornvale.Core.Net.Routes;

public class FinishTestPvpDefenseArenaBattleMessage : GamestateOnlyMessage<FinishTestPvpDefenseArenaBattleMessage.Request>
{
    public override string Name => "testPvp/BattleFinish";

    public class Request : BaseRequestMsg;
}
