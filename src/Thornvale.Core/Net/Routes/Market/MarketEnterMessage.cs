/*
 * Announces entering the market with the bare base request, adding no fields.
 */
namespace Thornvale.Core.Net.Routes;

public class MarketEnterMessage : GamestateOnlyMessage<BaseRequestMsg>
{
    public override string Name => "market/Enter";
}
