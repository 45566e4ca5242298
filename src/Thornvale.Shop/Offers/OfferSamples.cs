using Thornvale.Client.Services.Promotions;
using Thornvale.Client.Services.Shop;
using Thornvale.Client.Ui.Gallery;
using Thornvale.Core.Model.Config;
using Thornvale.Core.Model.Promotions;
using Thornvale.Core.Model.State;
using Thornvale.Core.Shared;
using Thornvale.Shop.Shop;
using static Thornvale.Client.Analytics.ShopEvents;

namespace Thornvale.Shop.Offers;

[GallerySamples]
static class OfferSamples
{
    static readonly string[] Gear = ["life_weapon", "life_armor", "life_boots", "life_helmet", "life_gloves", "life_amulet"];

    /// <summary>A hero with all his things.</summary>
    public static OfferWindow Offer(ShopWindowHelper offers, OfferSale sale, Gamestate gamestate, PurchaseService store, IServerClock clock) =>
        Open(Promote(gamestate, store, clock, "one_hero_six_gear_offer", "The Sunday Knight",
            [new() { Name = "ser-aldous", Amount = 1 }, .. Gear.Select(piece => new GearRewardItem { Name = piece, Amount = 1, Rarity = CreatureRarity.EPIC, Stars = 3 }), .. Pack]), offers, sale);

    public static OfferWindow OfferPack(ShopWindowHelper offers, OfferSale sale, Gamestate gamestate, PurchaseService store, IServerClock clock) =>
        Open(Promote(gamestate, store, clock, "multi_items_promo_offer", "The Captain's Pack", Pack), offers, sale);

    public static ShopPanel OfferRows(ShopPanel shop, Gamestate gamestate, PurchaseService store, IServerClock clock)
    {
        Promote(gamestate, store, clock, "multi_items_promo_offer", "Captain's Pack", Pack, "ser-aldous", "rook");
        Promote(gamestate, store, clock, "starter_pack_promo_offer", "Tansy's Basket", [new() { Name = "tansy", Amount = 1 }, .. Pack]);
        shop.Open(ShopItemCategory.SPECIAL, "");
        return shop;
    }

    static List<RewardItem> Pack =>
        [new() { Name = "scroll_gold", Amount = 3 }, new() { Name = "gold", Amount = 900 }, new() { Name = "exp_red_big", Amount = 10 }, new() { Name = "coin", Amount = 50_000 }];

    static OfferWindow Open(CrmPromotion promotion, ShopWindowHelper offers, OfferSale sale)
    {
        var kind = offers.Find(promotion.Content)!;
        return kind.CreateWindow(new(promotion, kind, sale.Find(OfferKind.PackageOf(promotion.Content)!.Id)!, ShopBuySource.Main), sale);
    }

    static CrmPromotion Promote(Gamestate gamestate, PurchaseService store, IServerClock clock, string tag, string title, List<RewardItem> items, params List<string> figures)
    {
        var promotion = new CrmPromotion
        {
            PromotionId = gamestate.ActiveCrmPromotions.Count + 1, Type = "SpecialOfferMessage", Content = new CrmContentSpecialOfferMessage
            {
                PackageId = title, Layout = figures, Package = new()
                {
                    Id = title, Category = ShopItemCategory.SPECIAL, Section = "offers", Tags = [tag], Items = items, Limits = new() { Available = 1, EndTimestamp = clock.CurrentServerTime + 108_000 },
                },
                Texts = new()
                {
                    ["shop_offer_title"] = title, ["shop_offer_hot_label"] = "Hero set of the weekend", ["shop_offer_description"] = "Comes with everything but the horse.", ["shop_offer_value"] = "6x\nvalue",
                },
            },
        };
        gamestate.ActiveCrmPromotions.Add(promotion);
        store.SetState(StoreState.READY, new() { CurrencySign = "€", Prices = gamestate.ActiveCrmPromotions.GetPackages().ToDictionary(package => package.Id, _ => 9.99m) });
        return promotion;
    }
}
