namespace Thornvale.Core.Model.Promotions;

/// <summary>A row of free and paid steps, taken one after the other.</summary>
public class PathOfferContent : CrmWindowContent
{
    public string HeaderSize { get; set; } = "";
    public long FinishTimestamp { get; set; }
    public List<PathElement> Path { get; set; } = [];
    public MarketPackage? FakePackage { get; set; }
    public CrmSpecialOfferIcon? OfferIcon { get; set; }

    public class PathElement
    {
        const string Paid = "Package";

        public string Type { get; set; } = "";
        public Dictionary<string, string> Assets { get; set; } = [];

        /// <summary>The reward of a free step.</summary>
        public RewardItem? FreeItem { get; set; }
        public InAppPurchasePackage? Package { get; set; }

        /// <summary>What a paid step sells.</summary>
        [JsonIgnore]
        public InAppPurchasePackage? PaidPackage => Type == Paid ? Package : null;
    }
}
