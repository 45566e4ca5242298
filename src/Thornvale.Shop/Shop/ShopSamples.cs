using Thornvale.Client.Services.Downloads;
using Thornvale.Client.Services.Localization;
using Thornvale.Client.Services.Shop;
using Thornvale.Client.Ui.Framework;
using Thornvale.Client.Ui.Gallery;
using Thornvale.Client.Ui.Navigation;
using Thornvale.Client.Ui.Windows;
using Thornvale.Core.Model.Config;
using Thornvale.Core.Model.State;
using Thornvale.Core.Shared;
using Thornvale.Shop.Shop.Categories;
using Thornvale.Shop.Shop.Items;
using Thornvale.Shop.Shop.Purchase;
using Thornvale.Shop.Shop.Terms;

namespace Thornvale.Shop.Shop;

[GallerySamples]
static class ShopSamples
{
    /// <summary>The bank with a store, where one pack is sold out.</summary>
    public static ShopPanel ShopBank(ShopPanel shop, PurchaseService store, Gamestate gamestate, GameConfig config, IServerClock clock)
    {
        store.SetState(StoreState.READY, config.PackagesConfig.Select((package, index) => new StoreProduct(package.Id, $"{index + .99}", index + .99m, "")));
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

    public static GenericContentWindow ShopQuestion(ShopCommonModel shop, ShopPurchaseService purchases) => purchases.CreateQuestion(Find(shop, ShopItemCategory.GEMS, "energy_refill"));
    public static ShopSelectColorWindow ShopColors(ShopCommonModel shop, WindowStack windows) => new(windows, Find(shop, ShopItemCategory.POTIONS, "lesson_red"));

    public static ShopTermsSection ShopTerms(StaticContentManager pages, LocalizationManager texts, ISystemLinks links) => new("shop.toast.no_special_offer", pages, texts, links);

    static ShopItemBase Find(ShopCommonModel shop, ShopItemCategory category, string id) => shop.GetSections(category).OfType<ShopItemBase>().First(item => item.Id == id);
}
