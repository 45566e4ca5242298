/*
 * Sends the market type whose refresh is wanted; it is empty unless set.
 */
namespace Thornvale.Core.Net.Routes;

public class MarketRefreshMessage : GamestateOnlyMessage<MarketRefreshRequest>
{
    public override string Name => "market/Refresh";
}

public class MarketRefreshRequest : BaseRequestMsg
{
    public string MarketType { get; set; } = "";
}
