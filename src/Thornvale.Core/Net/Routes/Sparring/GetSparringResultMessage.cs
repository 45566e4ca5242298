/*
 * Declares the sparring/GetResult message, which looks up a battle by its string id. The response
 * gives the outcome and then describes defender and attacker with matching sets of fields:
 * creatures, fight data, power and dragon.
 */
namespace Thornvale.Core.Net.Routes;

public class GetSparringResultMessage : ResponseOnlyMessage<GetSparringResultMessage.Request, GetSparringResultMessage.Response>
{
    public override string Name => "sparring/GetResult";

    public class Request : BaseRequestMsg
    {
        [JsonProperty("battle_id")] public string BattleId { get; set; } = "";
    }

    public class Response : BaseResponseMsg
    {
        /// <summary>
        /// The key is result, not the property name, so the attribute has to stay for the outcome
        /// to be read.
        /// </summary>
        [JsonProperty("result")] public BattleStatus BattleResult { get; set; }
        [JsonProperty("defender_id")] public int DefenderId { get; set; }
        [JsonProperty("attacker_id")] public int AttackerId { get; set; }
        [JsonProperty("defender_team_description")] public List<Creature> DefenderTeamDescription { get; set; } = [];
        [JsonProperty("defender_team_fight_data")] public List<BattleSummaryFightData> DefenderTeamFightData { get; set; } = [];
        [JsonProperty("defender_team_power")] public int DefenderTeamPower { get; set; }
        /// <summary>
        /// Null is allowed for the dragon on either side, while the team lists start empty.
        /// </summary>
        [JsonProperty("defender_dragon")] public SimpleDragon? DefenderDragon { get; set; }
        [JsonProperty("attacker_team_description")] public List<Creature> AttackerTeamDescription { get; set; } = [];
        [JsonProperty("attacker_team_fight_data")] public List<BattleSummaryFightData> AttackerTeamFightData { get; set; } = [];
        [JsonProperty("attacker_team_power")] public int AttackerTeamPower { get; set; }
        [JsonProperty("attacker_dragon")] public SimpleDragon? AttackerDragon { get; set; }
    }
}
