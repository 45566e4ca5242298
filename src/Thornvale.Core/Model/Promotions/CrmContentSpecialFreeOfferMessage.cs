namespace Thornvale.Core.Model.Promotions;

/// <summary>A package for a currency of the game.</summary>
public class CrmContentSpecialFreeOfferMessage : CrmWindowContent
{
    public string PackageId { get; set; } = "";
    public MarketPackage Package { get; set; } = new();
    public int PurchaseLimit { get; set; }
    public int Purchased { get; set; }
    public List<string> FeaturedItems { get; set; } = [];
}
