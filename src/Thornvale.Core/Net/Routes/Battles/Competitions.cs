/*
 * Declares the two routes of a competition battle: competition/BattleStart opens it and returns
 * the battle id, and competition/BattleFinish reports the outcome and returns the prizes.
 */
namespace Thornvale.Core.Net.Routes;

public class FinishCompetitionBattleMessage : GamestateWithResponseMessage<FinishCompetitionBattleMessage.Request, FinishCompetitionBattleMessage.Response>
{
    public override string Name => "competition/BattleFinish";

    /// <summary>
    /// Derives from FinishedBattleRequest and not FinishedAdventureRequest, so it declares the
    /// result and survivors itself and sends no turns, elapsed time or damage received.
    /// </summary>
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

public class StartCompetitionBattleMessage : ResponseOnlyMessage<StartCompetitionBattleMessage.Request, StartCompetitionBattleMessage.Response>
{
    public override string Name => "competition/BattleStart";

    public class Request : BaseRequestMsg
    {
        public string BattleConfigId { get; set; } = "";
        public Difficulty Difficulty { get; set; }
        /// <summary>
        /// Spelled BoostersIds here but BoosterIds in StartBattleMessage. StartEventBattleMessage
        /// inherits this spelling.
        /// </summary>
        public List<string> BoostersIds { get; set; } = [];
        public List<int> Heroes { get; set; } = [];
        public int DragonId { get; set; }
        public int LeaderSlot { get; set; }
    }

    public class Response : StartBattleMessage.Response;
}
