namespace Thornvale.Core.Net.Routes;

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
