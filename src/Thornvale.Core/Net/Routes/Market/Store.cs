namespace Thornvale.Core.Net.Routes;

/// <summary>Buys a package or a subscription in the store.</summary>
public class StoreBuyMessage : GamestateOnlyMessage<StoreBuyMessage.Request>
{
    public override string Name => "store/Buy";

    public class Request : BaseRequestMsg
    {
        public string ProductId { get; set; } = "";
    }
}

/// <summary>The player does not want to go on with a subscription. It lasts until its days are over.</summary>
public class StoreEndSubscriptionMessage : GamestateOnlyMessage<StoreEndSubscriptionMessage.Request>
{
    public override string Name => "store/EndSubscription";

    public class Request : BaseRequestMsg
    {
        public string ProductId { get; set; } = "";
    }
}

/// <summary>Asks what the store sells for money.</summary>
public class StoreGetProductsMessage : ResponseOnlyMessage<BaseRequestMsg, StoreGetProductsMessage.Response>
{
    public override string Name => "store/GetProducts";

    public class Response
    {
        /// <summary>Otherwise nothing is sold for money.</summary>
        public bool IsOpen { get; set; }
        /// <summary>Its code, and how players write it.</summary>
        public string Currency { get; set; } = "";
        public string CurrencySign { get; set; } = "";
        /// <summary>What the player can still spend this month.</summary>
        public decimal Purse { get; set; }
        /// <summary>By the id of the package, of the subscription or of its trial.</summary>
        public Dictionary<string, decimal> Prices { get; set; } = [];
    }
}
