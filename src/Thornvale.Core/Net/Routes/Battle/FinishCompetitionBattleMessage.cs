/*
 * Reports the end of a competition battle and returns the prizes. The request adds the result, the
 * surviving heroes and the tiles matched per creature to the counts from FinishedBattleRequest.
 */
namespace Thornvale.Core.Net.Routes;

public class FinishCompetitionBattleMessage : GamestateWithResponseMessage<FinishCompetitionBattleMessage.Request, FinishCompetitionBattleMessage.Response>
{
    public override string Name => "competition/BattleFinish";

    public class Request : FinishedBattleRequest
    {
        public BattleStatus BattleResult { get; set; }
        public List<int> SurvivedHeroes { get; set; } = [];
        public Dictionary<string, int> MatchedTilesByCreatureId { get; set; } = [];
    }

    public class Response
    {
        public List<RewardItem> Prizes { get; set; } = [];
    }
}
