/*
 * Reports that the player has seen a special gacha, named by gacha_id, without declaring a
 * response payload.
 */
namespace Thornvale.Core.Net.Routes;

public class SpecialGachaSeenMessage : GamestateOnlyMessage<SpecialGachaSeenMessage.Request>
{
    public override string Name => "special_gacha/gacha_seen";

    public class Request : BaseRequestMsg
    {
        [JsonProperty("gacha_id")] public string GachaId { get; set; } = "";
    }
}
