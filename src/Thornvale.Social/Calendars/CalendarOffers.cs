using Thornvale.Client.Services.Shop;
using Thornvale.Core.Model.Promotions;
using Thornvale.Core.Model.State;
using Thornvale.Core.Shared;

namespace Thornvale.Social.Calendars;

/// <summary>The calendars on offer, and their sale.</summary>
public sealed class CalendarOffers(Gamestate gamestate, BuyPackageService packages)
{
    const string DefaultName = "CRM", NameKey = "calendar_tab_name", Source = "Calendars";

    IEnumerable<(CrmPromotion Promotion, CrmContentCalendarOffer Content)> Promotions =>
        gamestate.ActiveCrmPromotions.Select(promotion => (promotion, promotion.Content as CrmContentCalendarOffer)).Where(offer => offer.Item2 != null)!;

    public IEnumerable<CalendarOffer> GetAvailablePromoCalendars() =>
        from offer in Promotions
        let package = packages.GetPackageInfo(offer.Content.PackageId)
        where package != null
        select new CalendarOffer(CalendarOf(offer.Content), offer.Content.PackageId, package.PriceWithCurrency);

    public async Task<Result> Buy(CalendarOffer offer)
    {
        var promotion = Promotions.FirstOrDefault(other => other.Content.PackageId == offer.PackageId).Promotion;
        return await packages.ExternalBuyAction(offer.PackageId, Source, $"{promotion?.PromotionId}", promotion?.PromotionSeriesId ?? "");
    }

    static Calendar CalendarOf(CrmContentCalendarOffer content) => new()
    {
        Config = content.CalendarConfig, NiceName = content.Texts.GetValueOrDefault(NameKey, DefaultName), Layout = content.Layout, Assets = content.Assets, Texts = content.Texts,
        BackgroundColorHex = content.BackgroundColorHex, Unlocked = true,
    };
}
