/*
 * Gathers the market calls: buying items and packages, entering, refreshing, unlocking slots and
 * mixing items. Each message class joins a route name to a request type. Both item purchases also
 * declare a response, and the custom one derives from MarketBuyItemResponse, so a change there
 * reaches both.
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

public class MarketBuyItemMessage : GamestateWithResponseMessage<MarketBuyItemRequest, MarketBuyItemResponse>
{
    public override string Name => "market/BuyItem";
}

public class MarketBuyItemRequest : BaseRequestMsg
{
    /// <summary>
    /// Lower case, unlike Index in the custom market request; where JSON names follow the property
    /// names, renaming it changes the payload.
    /// </summary>
    public int index { get; set; }
    public string MarketType { get; set; } = "";
    public string ItemName { get; set; } = "";
}

public class MarketBuyItemResponse : BaseResponseMsg
{
    /// <summary>
    /// Stays null unless a purchase fills it, so readers must check first.
    /// </summary>
    public RewardItem? BoughtItem { get; set; }
}

public class MarketBuyPackageMessage : GamestateOnlyMessage<MarketBuyPackageRequest>
{
    public override string Name => "market/BuyPackage";
}

public class MarketBuyPackageRequest : BaseRequestMsg
{
    public string packageId { get; set; } = "";
}

/// <summary>
/// Needs no data beyond the base request, so it uses BaseRequestMsg directly.
/// </summary>
public class MarketEnterMessage : GamestateOnlyMessage<BaseRequestMsg>
{
    public override string Name => "market/Enter";
}

public class MarketRefreshMessage : GamestateOnlyMessage<MarketRefreshRequest>
{
    public override string Name => "market/Refresh";
}

public class MarketRefreshRequest : BaseRequestMsg
{
    public string MarketType { get; set; } = "";
}

public class MarketUnlockSlotMessage : GamestateOnlyMessage<MarketUnlockSlotRequest>
{
    public override string Name => "market/UnlockSlot";
}

public class MarketUnlockSlotRequest : BaseRequestMsg
{
    public int index { get; set; }
    /// <summary>
    /// Falls back to the player market, whereas the buy and refresh requests start with an empty
    /// type.
    /// </summary>
    public string MarketType { get; set; } = Markets.PLAYER_MARKET;
}

public class MixItemsMessage : GamestateOnlyMessage<MixItemsMessage.Request>
{
    public override string Name => "mixers/mix";

    public class Request : BaseRequestMsg
    {
        public string MixId { get; set; } = "";
        public int SelectedBatches { get; set; }
    }
}
