/*
 * Buys from the custom market by index and item name; its response type adds nothing to
 * MarketBuyItemResponse, so both purchases yield BoughtItem.
 */
namespace Thornvale.Core.Net.Routes;

public class CustomMarketBuyItemMessage
    : GamestateWithResponseMessage<CustomMarketBuyItemMessage.CustomMarketBuyItemRequest, CustomMarketBuyItemMessage.CustomMarketBuyItemResponse>
{
    public override string Name => "custom_market/BuyItem";

    public class CustomMarketBuyItemRequest : BaseRequestMsg
    {
        public int Index { get; set; }
        public string ItemName { get; set; } = "";
    }

    public class CustomMarketBuyItemResponse : MarketBuyItemResponse;
}
