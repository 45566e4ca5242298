using Thornvale.Client.Services.Promotions;
using Thornvale.Client.Services.Promotions.Bonuses;
using Thornvale.Client.Services.Shop;
using Thornvale.Client.Ui.Gallery;
using Thornvale.Core.Model.Promotions;
using Thornvale.Shop.Shop;
using static Thornvale.Client.Analytics.ShopEvents;

namespace Thornvale.Shop.Offers.Bonuses;

[GallerySamples]
static class BonusSamples
{
    public static FirstPurchaseWindow FirstPurchase(ShopWindowHelper offers, OfferSale sale, ApplicationNavigation navigation, AnalyticsManager analytics, IServerClock clock) =>
        Open(offers, sale, navigation, analytics, new()
        {
            FinishTimestamp = clock.CurrentServerTime + 400_000,
            Texts = new() { ["shop_offer_title"] = "offer.first_purchase.title", ["shop_offer_description"] = "offer.first_purchase.description" },
            Items = [new() { Name = "robin-thistle", Amount = 1 }, .. ((string[])["hawk_weapon", "hawk_armor", "hawk_boots", "hawk_helmet"])
                .Select(piece => new GearRewardItem { Name = piece, Amount = 1, Rarity = CreatureRarity.UNCOMMON, Stars = 1 })],
        });

    public static FirstPurchaseWindow TopUp(ShopWindowHelper offers, OfferSale sale, ApplicationNavigation navigation, AnalyticsManager analytics, IServerClock clock) =>
        Open(offers, sale, navigation, analytics, new()
        {
            IsTopUpOffer = true, IsClaimed = true, FinishTimestamp = clock.CurrentServerTime + 400_000, Colors = new() { ["background_asset"] = "bumble", ["background_color"] = "#5a2a0a60", ["glow_color"] = "#ffe06ac0" },
            Texts = new() { ["shop_offer_title"] = "offer.top_up.title" }, Items = [new() { Name = "gold", Amount = 100 }, new() { Name = "scroll_silver", Amount = 1 }],
        });

    public static ShopPanel BonusInShop(ShopPanel shop, Gamestate gamestate, PurchaseService store, GameConfig config, IServerClock clock)
    {
        gamestate.ActiveCrmPromotions.Add(new()
        {
            PromotionId = 1,
            Content = new FirstPurchaseOfferContent
            {
                FinishTimestamp = clock.CurrentServerTime + 400_000, Items = [new() { Name = "robin-thistle", Amount = 1 }, new() { Name = "gold", Amount = 100 }],
            },
        });
        store.SetState(StoreState.READY, new() { CurrencySign = "€", Prices = config.PackagesConfig.ToDictionary(package => package.Id, _ => 4.99m) });
        shop.Open(ShopItemCategory.BANK, "");
        return shop;
    }

    static FirstPurchaseWindow Open(ShopWindowHelper offers, OfferSale sale, ApplicationNavigation navigation, AnalyticsManager analytics, FirstPurchaseOfferContent content) =>
        new(new(new() { Content = content }, offers.Find(content)!, new("", "", "", "", content.Items, content.FinishTimestamp), ShopBuySource.Lobby), sale, navigation, analytics);
}
