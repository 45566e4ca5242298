/*
 * Starts a test battle against the defense team. The request names just the last used team, and
 * the response carries the special rules.
 */
namespace Thornvale.Core.Net.Routes;

public class StartTestPvpDefenseArenaBattleMessage : GamestateWithResponseMessage<StartTestPvpDefenseArenaBattleMessage.Request, StartTestPvpDefenseArenaBattleMessage.Response>
{
    public override string Name => "testPvp/BattleStart";

    public class Request : BaseRequestMsg
    {
        public int LastUsedTeamId { get; set; }
    }

    public class Response
    {
        public List<BattleSpecialRule> BattleSpecialRules { get; set; } = [];
    }
}
