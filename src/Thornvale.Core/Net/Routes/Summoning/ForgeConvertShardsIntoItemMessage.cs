/*
 * Asks to turn forge shards, named by shard id, into an item; no response payload is declared.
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
