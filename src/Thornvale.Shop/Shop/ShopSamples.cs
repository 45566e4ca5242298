using Thornvale.Client.Services.Downloads;
using Thornvale.Client.Services.Localization;
using Thornvale.Client.Ui.Framework;
using Thornvale.Client.Ui.Gallery;
using Thornvale.Client.Ui.Navigation;
using Thornvale.Client.Ui.Windows;
using Thornvale.Core.Model.Config;
using Thornvale.Shop.Shop.Categories;
using Thornvale.Shop.Shop.Items;
using Thornvale.Shop.Shop.Purchase;
using Thornvale.Shop.Shop.Terms;

namespace Thornvale.Shop.Shop;

[GallerySamples]
static class ShopSamples
{
    public static GenericContentWindow ShopQuestion(ShopCommonModel shop, ShopPurchaseService purchases) => purchases.CreateQuestion(Find(shop, ShopItemCategory.GEMS, "energy_refill"));
    public static ShopSelectColorWindow ShopColors(ShopCommonModel shop, WindowStack windows) => new(windows, Find(shop, ShopItemCategory.POTIONS, "lesson_red"));

    public static ShopTermsSection ShopTerms(StaticContentManager pages, LocalizationManager texts, ISystemLinks links) => new("shop.toast.no_special_offer", pages, texts, links);

    static ShopItemBase Find(ShopCommonModel shop, ShopItemCategory category, string id) => shop.GetSections(category).OfType<ShopItemBase>().First(item => item.Id == id);
}
