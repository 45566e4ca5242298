/*
 * Buys one item, addressed by index, market type and item name; the reply holds the bought item,
 * or null if none was set.
 */
namespace Thornvale.Core.Net.Routes;

public class MarketBuyItemMessage : GamestateWithResponseMessage<MarketBuyItemRequest, MarketBuyItemResponse>
{
    public override string Name => "market/BuyItem";
}

public class MarketBuyItemRequest : BaseRequestMsg
{
    public int index { get; set; }
    public string MarketType { get; set; } = "";
    public string ItemName { get; set; } = "";
}

public class MarketBuyItemResponse : BaseResponseMsg
{
    public RewardItem? BoughtItem { get; set; }
}
