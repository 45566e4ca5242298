using Thornvale.Client.Services.Downloads;
using Thornvale.Client.Services.Shop;
using Thornvale.Shop.Shop.Items;
using Thornvale.Shop.Shop.Purchase;
using Thornvale.Shop.Shop.Terms;
using static Thornvale.Shop.Shop.Items.ShopSubscriptionItem;

namespace Thornvale.Shop.Shop.Categories;

/// <summary>Prime: as a subscription, or by days where the server says so.</summary>
public sealed class SubscriptionsCategoryModel(GameConfig config, Gamestate gamestate, PurchaseService store, ShopPurchaseService purchases,
    SubscriptionManagement management,
    ActiveFeaturesService switches, LocalizationManager texts, GetGamestateMessage getGamestate, IServerClock clock,
    StaticContentManager pages, ISystemLinks links) : IShopCategoryModel
{
    const string Apple = "apple", Development = "dev_";

    public ShopItemCategory Category => ShopItemCategory.SUBSCRIPTIONS;

    SubscriptionList Subscriptions => gamestate.Subscriptions;
    bool HasHistory => Subscriptions.AllItemsEnumerable.Any(subscription => subscription.Status != SubscriptionStatus.UNDEFINED);

    public IReadOnlyList<IShopListed> GetSections()
    {
        var byDays = switches.IsFeatureActive(Features.PRIME_BOOST);
        IShopListed[] offers = byDays ? [.. GetBoosts()]
            : [.. config.SubscriptionsConfig.Select(Describe).Where(item => item.LocalizedPrice.Length > 0 || item.IsHeld)];
        if (offers.Length == 0) return [];
        var section = byDays ? new("", gamestate.Commander.VipBoost is { Active: true } boost ? boost.Time : 0, MaxDays) : new ShopPrimeSection(Greeting);
        var terms = byDays ? "shop.information.google.no_subscription.description" : "shop.information.google.description";
        return [section, .. offers, new ShopTermsSection(terms, pages, texts, links)];
    }

    string Greeting => gamestate.Commander.VipBoost is { Active: true } || Subscriptions.GetUpgradeableSubscriptionId() != null ? ""
        : Subscriptions.AllItemsEnumerable.All(subscription => subscription.Status < SubscriptionStatus.ACTIVE) ? "shop.subscription.prime_resources.description"
        : "shop.subscription.prime_resources.had_prime.description";

    int MaxDays => (int)TimeSpan.FromSeconds(config.XpBoostConfig.MaxTotalBoostDurationInSeconds).TotalDays;

    IEnumerable<ShopPrimeItem> GetBoosts() =>
        from package in config.PackagesConfig
        where package.Id is "boost_prime_1" or "boost_prime_2"
        let boost = config.XpBoostConfig.GetBoost(package.Id)
        let product = store.Find(package.Id)
        where boost != null && product != null
        select new ShopPrimeItem
        {
            Id = product.Id, Packages = [package], Product = product, Order = package.Order, DayLimit = package.Limits?.Available ?? -1, OnBuy = purchases.OnBuy,
            Days = (int)TimeSpan.FromHours(boost.HoursDuration).TotalDays, MaxDays = MaxDays,
            CanBuyItem = ShopPrimeItem.CanBuy(boost, config.XpBoostConfig, gamestate.Commander.VipBoost?.Time ?? 0, clock.CurrentServerTime),
        };

    ShopSubscriptionItem Describe(InAppPurchaseSubscription offer)
    {
        var purchaseId = Subscriptions.GetStatus(offer.Id, offer.TrialId, !HasHistory, out var status, out var expires, out var resumes) ?? "";
        return new(offer.Id)
        {
            DescriptionId = offer.Id.StartsWith(Development, StringComparison.Ordinal) ? offer.Id[Development.Length..] : offer.Id,
            CantBuyIds = WhyNot(offer), Status = StatusOf(status, offer), ExpireTimestamp = expires, ResumeTimestamp = resumes,
            PurchaseId = purchaseId, LocalizedPrice = store.Find(purchaseId)?.PriceLabel ?? "", Bonuses = GetBonuses(offer),
            OnBuy = purchases.Subscribe, OnManage = management.Open, OnSubscriptionEnd = RefreshGamestate,
        };
    }

    /// <summary>Only the shop where a subscription was bought can change it. In the game's own store it belongs to the player, wherever he plays.</summary>
    string WhyNot(InAppPurchaseSubscription offer) =>
        Subscriptions.GetUpgradeableSubscriptionId() is { } held && Subscriptions.GetItem(held)!.Source == Apple
            ? "shop.subscription.prime_gold.can_upgrade_from.ios"
        : Subscriptions.HasBetter(config.SubscriptionsConfig, offer.Id) ? "shop.subscription.has_better" : "";

    StatusType StatusOf(SubscriptionStatus status, InAppPurchaseSubscription offer) => status switch
    {
        SubscriptionStatus.UNDEFINED => HasHistory || offer.TrialId.Length == 0 ? StatusType.AVAILABLE : StatusType.AVAILABLE_WITH_TRIAL,
        SubscriptionStatus.UNAVAILABLE => StatusType.UNAVAILABLE,
        SubscriptionStatus.ACTIVE => StatusType.ACTIVE,
        SubscriptionStatus.ON_HOLD => StatusType.ON_HOLD,
        SubscriptionStatus.CANCELLED => StatusType.CANCELLED,
        SubscriptionStatus.PAUSED => StatusType.PAUSED,
        _ => StatusType.AVAILABLE,
    };

    string GetBonuses(InAppPurchaseSubscription offer) => string.Join('\n', offer.Bonuses
        .Where(bonus => bonus.Value > 0 && texts.HasText($"shop.subscription.bonus.{bonus.Key}"))
        .Select(bonus => texts.GetText($"shop.subscription.bonus.{bonus.Key}", texts.FormatAsNumber(bonus.Value))));

    /// <summary>Something has run out, and the server knows how it goes on.</summary>
    void RefreshGamestate() => getGamestate.Send(new(), _ => { });
}
