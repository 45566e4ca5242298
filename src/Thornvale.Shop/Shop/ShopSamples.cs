using Thornvale.Client.Services.Downloads;
using Thornvale.Client.Services.Shop;
using Thornvale.Client.Ui.Gallery;
using Thornvale.Shop.Shop.Categories;
using Thornvale.Shop.Shop.Items;
using Thornvale.Shop.Shop.Purchase;
using Thornvale.Shop.Shop.Subscriptions;
using Thornvale.Shop.Shop.Terms;

namespace Thornvale.Shop.Shop;

[GallerySamples]
static class ShopSamples
{
    /// <summary>The bank with a store, where one pack is sold out.</summary>
    public static ShopPanel ShopBank(ShopPanel shop, PurchaseService store, Gamestate gamestate, GameConfig config, IServerClock clock)
    {
        store.SetState(StoreState.READY,
            new() { CurrencySign = "€", Prices = config.PackagesConfig.Index().ToDictionary(package => package.Item.Id, package => package.Index + .99m) });
        gamestate.PackageLimitList.SetItem("gems_2", new() { ResetTimestamp = clock.CurrentServerTime + 100_000 });
        shop.Open(ShopItemCategory.BANK, "");
        return shop;
    }

    /// <summary>After the free scroll was taken.</summary>
    public static ShopPanel ShopPacks(ShopPanel shop, Gamestate gamestate, IServerClock clock)
    {
        gamestate.PackageLimitList.SetItem("free_bronze_scroll", new() { ResetTimestamp = clock.CurrentServerTime + 40_000 });
        shop.Open(ShopItemCategory.PACKS, "");
        return shop;
    }

    /// <summary>For who has ended one of the subscriptions.</summary>
    public static ShopPanel ShopPrime(ShopPanel shop, PurchaseService store, Gamestate gamestate, GameConfig config, IServerClock clock)
    {
        store.SetState(StoreState.READY,
            new() { CurrencySign = "€", Prices = config.SubscriptionsConfig.Index().ToDictionary(offer => offer.Item.Id, offer => offer.Index + 3.99m) });
        gamestate.Subscriptions.SetItem("prime_silver", new() { Status = SubscriptionStatus.CANCELLED, ExpireTimestamp = clock.CurrentServerTime + 1_000_000 });
        gamestate.Subscriptions.SetItem("prime_gold", new());
        shop.Open(ShopItemCategory.SUBSCRIPTIONS, "");
        return shop;
    }

    public static GenericContentWindow ShopQuestion(ShopCommonModel shop, ShopPurchaseService purchases) =>
        purchases.CreateQuestion(Find(shop, ShopItemCategory.GEMS, "energy_refill"));
    public static ShopSelectColorWindow ShopColors(ShopCommonModel shop, WindowStack windows) => new(windows, Find(shop, ShopItemCategory.POTIONS, "lesson_red"));

    public static ShopTermsSection ShopTerms(StaticContentManager pages, LocalizationManager texts, ISystemLinks links) => new("shop.toast.no_special_offer", pages, texts, links);
    public static SubscriptionProblemWindow SubscriptionProblem(WindowStack windows, ApplicationNavigation navigation) => new(windows, navigation) { PrimeGold = true };
    public static GenericContentWindow Subscription(SubscriptionManagement management, IServerClock clock) =>
        management.Describe("prime_gold", new() { Status = SubscriptionStatus.ACTIVE, ExpireTimestamp = clock.CurrentServerTime + 1_000_000 });

    static ShopItemBase Find(ShopCommonModel shop, ShopItemCategory category, string id) => shop.GetSections(category).OfType<ShopItemBase>().First(item => item.Id == id);
}
