/*
 * Describes the hero/regenerateTitanExhausted route, whose request lists the heroes to restore, so
 * one call can cover several.
 */
namespace Thornvale.Core.Net.Routes;

public class HeroRegenerateTitanExhaustedMessage : GamestateWithGuildMessage<HeroRegenerateTitanExhaustedRequest>
{
    public override string Name => "hero/regenerateTitanExhausted";
}

public class HeroRegenerateTitanExhaustedRequest : BaseRequestMsg
{
    public List<int> HeroIds { get; set; } = [];
}
