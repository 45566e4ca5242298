/*
 * Sells an amount of one kind of shard and reports the currency and the profit.
 */
namespace Thornvale.Core.Net.Routes;

public class SellShardsMessage : GamestateWithResponseMessage<SellShardsMessage.Request, SellShardsMessage.Response>
{
    public override string Name => "shards/Sell";

    public class Request : BaseRequestMsg
    {
        [JsonProperty("shard_id")] public string ShardId { get; set; } = "";
        [JsonProperty("amount")] public int Amount { get; set; }
        /// <summary>
        /// The rarity is sent beside the shard id, so the receiver gets two statements about the
        /// same shards.
        /// </summary>
        [JsonProperty("creature_rarity")] public CreatureRarity CreatureRarity { get; set; }
    }

    public class Response
    {
        [JsonProperty("currency")] public string Currency { get; set; } = "";
        /// <summary>
        /// An amount in the currency named beside it, so read the two together.
        /// </summary>
        [JsonProperty("profit")] public int Profit { get; set; }
    }
}
