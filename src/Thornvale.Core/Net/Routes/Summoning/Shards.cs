/*
 * Declares what can be done with shards: convert them into an item, open them like a scroll, or
 * sell them. Converting declares no response, opening borrows the scroll reply, and selling
 * reports a currency and a profit.
 */
namespace Thornvale.Core.Net.Routes;

public class ForgeConvertShardsIntoItemMessage : GamestateOnlyMessage<ForgeConvertShardsIntoItemMessage.Request>
{
    public override string Name => "forgeShards/Use";

    public class Request : BaseRequestMsg
    {
        public string ShardId { get; set; } = "";
    }
}

public class OpenShardScrollsMessage : GamestateWithResponseMessage<OpenShardScrollsMessage.Request, OpenShardScrollsMessage.Response>
{
    /// <summary>
    /// This route uses the shards prefix, while the item conversion above uses forgeShards; both
    /// end in Use, so the prefix tells them apart.
    /// </summary>
    public override string Name => "shards/Use";

    public class Request : BaseRequestMsg
    {
        public string ShardId { get; set; } = "";
    }

    /// <summary>
    /// Has no members of its own; Prizes, Blessed and Rarity all come from the scroll replies.
    /// </summary>
    public class Response : OpenScrollsMessage.Response;
}

public class SellShardsMessage : GamestateWithResponseMessage<SellShardsMessage.Request, SellShardsMessage.Response>
{
    public override string Name => "shards/Sell";

    public class Request : BaseRequestMsg
    {
        [JsonProperty("shard_id")] public string ShardId { get; set; } = "";
        [JsonProperty("amount")] public int Amount { get; set; }
        [JsonProperty("creature_rarity")] public CreatureRarity CreatureRarity { get; set; }
    }

    public class Response
    {
        [JsonProperty("currency")] public string Currency { get; set; } = "";
        [JsonProperty("profit")] public int Profit { get; set; }
    }
}
