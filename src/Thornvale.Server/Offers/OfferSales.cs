using Thornvale.Core.Model.Promotions;
using Thornvale.Server.Days;
using Thornvale.Server.Trade;

namespace Thornvale.Server.Offers;

/// <summary>Sells the packages of promotions, each while its promotion runs and its rules allow it.</summary>
public sealed class OfferSales(GameWorld world, PackageSale sale, Prizes prizes, Presents presents)
{
    /// <summary>Those of the promotions that the player has.</summary>
    public IEnumerable<KeyValuePair<string, decimal>> PricesFor(PlayerRequest player) =>
        player.Memory<RunningOffers>().Now.SelectMany(run => world.Offers.TryGetValue(run.Name, out var plan) ? plan.Prices : []);

    /// <returns>Nothing when no promotion offers it now.</returns>
    public static T? Find<T>(PlayerRequest player, string packageId) where T : ShopPackageBase =>
        player.State.ActiveCrmPromotions.GetPackages().OfType<T>().FirstOrDefault(package => package.Id == packageId);

    /// <summary>Hands out what is paid. An offer that has nothing more for the player, also on a later day, is over.</summary>
    public void Give(PlayerRequest player, ShopPackageBase package)
    {
        var promotion = player.State.ActiveCrmPromotions.GetCrmPromotion(package.Id)!;
        if (WhyNot(player, promotion, package) is { } reason) throw new RequestRefused(ServerError.BAD_REQUEST, reason);
        sale.Count(player, package);
        switch (promotion.Content)
        {
            case SendGiftOfferContent:
                player.Change(s => s.ActiveCrmPromotions);
                Presents.Send(player, promotion);
                break;
            case CrmContentGuildOfferMessage:
                sale.Hand(player, package.Items);
                presents.Share(player, promotion);
                break;
            case CrmContentChooseSetOfferMessage offer:
                sale.Hand(player, [.. package.Items, .. offer.GetPieces(promotion.GetChosenSet(), player.Config.GearConfig)]);
                break;
            case CrmContentCalendarOffer offer:
                sale.Hand(player, package.Items);
                Calendars.Open(player, offer.ToCalendar());
                break;
            default:
                sale.Hand(player, package.Items);
                break;
        }
        if (promotion.Content is PathOfferContent) GoOn(player, promotion);
        else if (new CrmPromotionList { promotion }.GetPackages().TrueForAll(package => IsSoldOut(player, package.Id)))
            player.EndOffer(promotion.PromotionId);
    }

    static bool IsSoldOut(PlayerRequest player, string packageId) =>
        player.State.PackageLimitList.GetItem(packageId) is { Available: < 1, ResetTimestamp: 0 };

    string? WhyNot(PlayerRequest player, CrmPromotion promotion, ShopPackageBase package) => promotion.Content switch
    {
        PathOfferContent path when path.Path.ElementAtOrDefault(promotion.GetNextStep())?.PaidPackage?.Id != package.Id => "The path leads there step by step.",
        CrmContentChooseSetOfferMessage offer when !offer.PotentialGearSet.Sets.Contains(promotion.GetChosenSet()) => "Choose a set first.",
        CrmContentAccumulatorOffer offer when promotion.GetPoints() < offer.Accumulator.BuyThreshold => "There is not enough in it yet.",
        CrmContentCalendarOffer calendar when player.State.Calendars.PromoCalendars.Exists(running => running.Config.Id == calendar.ToCalendar().Config.Id) =>
            "You have this calendar. Finish it first.",
        SendGiftOfferContent gift => presents.WhyNot(player, promotion.GetReceiver(), gift),
        _ => null,
    };

    public List<RewardItem> TakeFreeStep(PlayerRequest player, int promotionId, int step)
    {
        var promotion = player.State.ActiveCrmPromotions.GetCrmPromotionById(promotionId);
        if (promotion?.Content is not PathOfferContent path) throw new RequestRefused(ServerError.NOT_FOUND, "This path has ended.");
        if (step != promotion.GetNextStep() || path.Path.ElementAtOrDefault(step)?.FreeItem is not { } prize)
            throw new RequestRefused(ServerError.BAD_REQUEST, "The path leads there step by step.");
        GoOn(player, promotion);
        return prizes.Give(player, [prize]);
    }

    static void GoOn(PlayerRequest player, CrmPromotion promotion)
    {
        var next = promotion.GetNextStep();
        player.Change(s => s.ActiveCrmPromotions);
        promotion.SetProgress(OfferProgress.LastStep, next);
        if (next + 1 >= ((PathOfferContent)promotion.Content).Path.Count) player.EndOffer(promotion.PromotionId);
    }

    /// <summary>Some offers grow with each victory.</summary>
    public void Save(PlayerRequest player)
    {
        foreach (var run in player.Memory<RunningOffers>().Now)
        {
            if (!world.Offers.TryGetValue(run.Name, out var plan) || plan.PointsForVictory == 0) continue;
            if (player.State.ActiveCrmPromotions.GetCrmPromotionById(run.PromotionId) is not { Content: CrmContentAccumulatorOffer offer } promotion) continue;
            var points = Math.Min(promotion.GetPoints() + plan.PointsForVictory, offer.Accumulator.Limit);
            if (points == promotion.GetPoints()) continue;
            player.Change(s => s.ActiveCrmPromotions);
            promotion.SetProgress(OfferProgress.Points, points);
            offer.Package.Items[0].Amount = points;
        }
    }
}
