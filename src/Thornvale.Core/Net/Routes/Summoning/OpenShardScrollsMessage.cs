/*
 * Uses shards named by id and answers like an opened scroll, with inherited prizes, blessed flag
 * and rarity.
 */
namespace Thornvale.Core.Net.Routes;

public class OpenShardScrollsMessage : GamestateWithResponseMessage<OpenShardScrollsMessage.Request, OpenShardScrollsMessage.Response>
{
    public override string Name => "shards/Use";

    public class Request : BaseRequestMsg
    {
        public string ShardId { get; set; } = "";
    }

    public class Response : OpenScrollsMessage.Response;
}
