using SkiaSharp;
using Thornvale.Core.Model.Promotions;

namespace Thornvale.Shop.Offers;

/// <summary>What several kinds of offers may bring for their looks.</summary>
static class OfferContents
{
    /// <returns>Nothing without one, or when it is no colour.</returns>
    public static SKColor? ColorOf(this CrmWindowContent content, string key)
    {
        var colors = content switch { CrmContentAccumulatorOffer bank => bank.Colors, FirstPurchaseOfferContent bonus => bonus.Colors, _ => null };
        return colors?.GetValueOrDefault(key) is { } color ? Palette.Find(color) : null;
    }

    /// <returns>The key of its name, or the name that the offer gives it.</returns>
    public static string NameOfSet(this CrmWindowContent content, string set) => content.Texts.GetValueOrDefault("shop_offer_set_title",
        set == OfferProgress.NoSet ? "offers.no_set" : LocalizationHelper.GearSetFullName(set));

    /// <summary>How rare the pieces can be that nobody sees before he has them.</summary>
    public static CreatureRarity[] GetHiddenRarities(this CrmWindowContent content) =>
        content is CrmContentChooseSetOfferMessage { IsHiddenContent: true, PotentialGearSet.Rarities: var rarities } ? [.. rarities.OrderDescending()] : [];

    /// <summary>An offer is proud of some items, for which it also brings pictures.</summary>
    public static bool IsFeatured(this CrmWindowContent content, RewardItem item)
    {
        var featured = content switch
        {
            CrmContentSpecialOfferMessage offer => offer.FeaturedItems,
            CrmContentSpecialFreeOfferMessage offer => offer.FeaturedItems,
            FirstPurchaseOfferContent bonus => bonus.FeaturedItems,
            _ => [],
        };
        return featured.Contains(item.Name) && content.Assets.ContainsKey(item.Name);
    }
}
