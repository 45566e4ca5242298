using Thornvale.Client.Analytics;
using Thornvale.Client.Contracts.Shop;
using Thornvale.Client.Ui.Navigation;
using Thornvale.Client.Ui.Windows;
using Thornvale.Core.Model.Promotions;
using static Thornvale.Client.Analytics.ShopEvents;

namespace Thornvale.Client.Services.Promotions.Bonuses;

/// <summary>Shows what comes on top of the next purchase, and leads into the shop. Afterwards it shows what has come.</summary>
public sealed class FirstPurchaseWindow(Offer offer, OfferSale sale, ApplicationNavigation navigation, AnalyticsManager analytics) : OfferWindow(offer, sale)
{
    FirstPurchaseOfferContent Bonus => (FirstPurchaseOfferContent)Content;

    public bool IsClaimed => Bonus.IsClaimed;
    public override string State => IsClaimed ? "_claimed" : "";
    public override IReadOnlyList<RewardItem> Items => Bonus.Items;
    public override string ButtonIds => IsClaimed ? "first_purchase.button.collect" : "first_purchase.button.go_to_shop";
    public override bool HasEnd => base.HasEnd && !IsClaimed;
    public override bool HasHelp => true;

    public override async Task<Result> Buy()
    {
        var wasClaimed = IsClaimed;
        await Sale.Windows.Answer(this, false);
        if (wasClaimed) return Result.Ok;
        analytics.Send(analytics.ShopEvents.TopUpBonus(TopUpBonusAction.GO_TO_SHOP, FirstPurchaseOfferHelper.NameOf(Offer.Source), Promotion.PromotionSeriesId));
        navigation.OpenShop(ShopSceneParameters.Mode.SPECIAL_OFFERS);
        return Result.Ok;
    }

    public override Task ShowDetails(RewardItem item) => Sale.ShowDetails(item, CreatureWindowLocation.FIRST_PURCHASE_OFFER);
    public override Task ShowHelp() =>
        Sale.Windows.Push(new InformationWindow(Sale.Windows) { TitleIds = "first_purchase.info.header", DescriptionIds = "first_purchase.info.label" });
}
