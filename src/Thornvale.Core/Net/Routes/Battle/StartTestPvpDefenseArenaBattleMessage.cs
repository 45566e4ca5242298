namespace Thornvale.Core.Net.Routes;

public class StartTestPvpDefenseArenaBattleMessage : GamestateOnlyMessage<StartTestPvpDefenseArenaBattleMessage.Request>
{
    public override string Name => "testPvp/BattleStart";

    public class Request : BaseRequestMsg
    {
        public int LastUsedTeamId { get; set; }
    }
}
