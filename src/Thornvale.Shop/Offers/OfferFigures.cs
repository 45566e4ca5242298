using Thornvale.Core.Model.Promotions;

namespace Thornvale.Shop.Offers;

/// <summary>Who stands in the picture of an offer: the heroes that it sells, then those that its layout names.</summary>
public sealed class OfferFigures(GameConfig config)
{
    public bool IsHero(RewardItem item) => config.GameItemsConfig.GetCategory(item.Name) == GameItemCategory.HERO;

    /// <returns>The names of their figures.</returns>
    public IEnumerable<string> Of(CrmWindowContent content, IEnumerable<RewardItem> items) =>
        items.Where(IsHero).Select(item => item.Name).Concat(NamedBy(content))
            .Select(name => config.CreaturesConfig.GetCreatureConfig(name)?.AppearanceId ?? name).Distinct();

    static IEnumerable<string> NamedBy(CrmWindowContent content) => content switch
    {
        CrmContentCalendarOffer => [], // its layout is that of the calendar
        CrmContentSpecialOfferMessage offer => offer.Layout,
        FirstPurchaseOfferContent bonus when bonus.Colors.TryGetValue("background_asset", out var name) => [name],
        _ => [],
    };
}
