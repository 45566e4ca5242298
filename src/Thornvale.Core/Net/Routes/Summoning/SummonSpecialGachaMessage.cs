/*
 * Summons from the special gacha named by gacha_id and replies with the same prizes, blessed flag
 * and rarity as opening scrolls.
 */
namespace Thornvale.Core.Net.Routes;

public class SummonSpecialGachaMessage : GamestateWithResponseMessage<SummonSpecialGachaMessage.Request, SummonSpecialGachaMessage.Response>
{
    public override string Name => "special_gacha/summon";

    public class Request : BaseRequestMsg
    {
        [JsonProperty("gacha_id")] public string GachaId { get; set; } = "";
    }

    public class Response : OpenScrollsMessage.Response;
}
