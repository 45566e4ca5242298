/*
 * Holds the first purchase offer in both its states: for the type "FirstPurchaseOfferClaimed" the
 * converter sets IsClaimed before the content is filled.
 */
namespace Thornvale.Core.Model.Promotions;

public class FirstPurchaseOfferContent : CrmWindowContent
{
    public long FinishTimestamp { get; set; }
    public Dictionary<string, string> Colors { get; set; } = [];
    public List<RewardItem> Items { get; set; } = [];
    public bool IsClaimed { get; set; }
    public List<string> FeaturedItems { get; set; } = [];
    public bool IsTopUpOffer { get; set; }
    public CrmSpecialOfferIcon? OfferIcon { get; set; }
}
