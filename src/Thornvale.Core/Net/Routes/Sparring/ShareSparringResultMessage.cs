/*
 * Sends the outcome of a sparring fight against a team, with both sides' heroes and fight data and
 * the channel fields; the base takes just a request type, so no response payload is declared.
 */
namespace Thornvale.Core.Net.Routes;

public class ShareSparringResultMessage : GamestateOnlyMessage<ShareSparringResultMessage.Request>
{
    public override string Name => "sparring/ShareResult";

    public class Request : BaseRequestMsg
    {
        [JsonProperty("team_id")] public string TeamId { get; set; } = "";
        [JsonProperty("result")] public BattleStatus Result { get; set; }
        /// <summary>
        /// Fight data and heroes are separate lists for each side, and no property here links an
        /// entry of one to an entry of another.
        /// </summary>
        [JsonProperty("attacker_fight_data")] public List<BattleSummaryFightData> AttackerFightData { get; set; } = [];
        [JsonProperty("defender_fight_data")] public List<BattleSummaryFightData> DefenderFightData { get; set; } = [];
        [JsonProperty("attacker_heroes")] public List<Creature> AttackerHeroes { get; set; } = [];
        [JsonProperty("defender_heroes")] public List<Creature> DefenderHeroes { get; set; } = [];
        [JsonProperty("channel_type")] public string ChannelType { get; set; } = "";
        [JsonProperty("language")] public string Language { get; set; } = "";
        [JsonProperty("channel")] public int Channel { get; set; }
    }
}
