/*
 * Reports the end of an arena PvP battle through arenaPvp/BattleEnd. The request adds the result,
 * the defender and the cycle to the counts inherited from FinishedBattleRequest, and the response
 * brings the prizes and the change of score.
 */
namespace Thornvale.Core.Net.Routes;

public class ArenaPvpBattleEndMessage : GamestateWithResponseMessage<ArenaPvpBattleEndMessage.Request, ArenaPvpBattleEndMessage.Response>
{
    public override string Name => "arenaPvp/BattleEnd";

    public class Request : FinishedBattleRequest
    {
        public string RevengedBattleId { get; set; } = "";
        /// <summary>
        /// The explicit JSON names here keep the wire format fixed when one of these properties is
        /// renamed.
        /// </summary>
        [JsonProperty("result")] public BattleStatus Result { get; set; }
        [JsonProperty("defenderInfo")] public SimpleOpponentInfo? DefenderInfo { get; set; }
        [JsonProperty("defenderUserId")] public int DefenderUserId { get; set; }
        [JsonProperty("defenderTeam")] public SimplePlayerTeam? DefenderTeam { get; set; }
        [JsonProperty("initCycleId")] public string InitCycleId { get; set; } = "";
        public Dictionary<string, int> MatchedTilesByCreatureId { get; set; } = [];
        public BattleScoreEU BattleScore { get; set; }
    }

    public class Response
    {
        public string BattleId { get; set; } = "";
        public List<RewardItem> Prizes { get; set; } = [];
        public int ScoreChange { get; set; }
        public int WinStreakPoints { get; set; }
    }
}
