using Thornvale.Client.Services.Shop;
using Thornvale.Core.Model.Promotions;

namespace Thornvale.Social.Calendars;

/// <summary>The calendars on offer, and their sale.</summary>
public sealed class CalendarOffers(Gamestate gamestate, BuyPackageService packages)
{
    const string Source = "Calendars";

    IEnumerable<(CrmPromotion Promotion, CrmContentCalendarOffer Content)> Promotions =>
        gamestate.ActiveCrmPromotions.Select(promotion => (promotion, promotion.Content as CrmContentCalendarOffer)).Where(offer => offer.Item2 != null)!;

    public IEnumerable<CalendarOffer> GetAvailablePromoCalendars() =>
        from offer in Promotions
        let package = packages.GetPackageInfo(offer.Content.PackageId)
        where package != null
        select new CalendarOffer(offer.Content.ToCalendar(), offer.Content.PackageId, package.PriceWithCurrency);

    public async Task<Result> Buy(CalendarOffer offer)
    {
        var promotion = Promotions.FirstOrDefault(other => other.Content.PackageId == offer.PackageId).Promotion;
        return await packages.ExternalBuyAction(offer.PackageId, Source, $"{promotion?.PromotionId}", promotion?.PromotionSeriesId ?? "");
    }
}
