using Thornvale.Client.Contracts.Shop;
using Thornvale.Client.Services.Promotions;
using Thornvale.Client.Services.Shop;
using Thornvale.Client.Ui.Gallery;
using Thornvale.Core.Model.Promotions;
using static Thornvale.Client.Analytics.ShopEvents;

namespace Thornvale.Shop.Gifts;

[GallerySamples]
static class GiftSamples
{
    static readonly List<RewardItem> Items = [new() { Name = "scroll_silver", Amount = 1 }, new() { Name = "gold", Amount = 30 }, new() { Name = "apple", Amount = 5 }];

    public static SendGiftPanel GiftsForSomebody(Func<GiftsSendingSceneParameters, SendGiftPanel> panels, Gamestate gamestate, PurchaseService store)
    {
        foreach (var (index, gift) in ((string[])["gift_small", "gift_large", "gift_feast"]).Index())
            Promote(gamestate, store, new SendGiftOfferContent { ChestBanner = $"gift_chest_t{index + 1}", Texts = Words(gift) }, $"gift {index}");
        return panels(new() { ReceiverId = 2 });
    }

    public static OfferWindow Gift(ShopWindowHelper offers, OfferSale sale, Gamestate gamestate, PurchaseService store, Core.Net.Routes.CrmUpdatePromotionProgressMessage update)
    {
        var promotion = Promote(gamestate, store, new SendGiftOfferContent { ChestBanner = "gift_chest_t2", Texts = Words("gift_large") }, "gift");
        return new GiftWindow(new(promotion, offers.Find(promotion.Content)!, sale.Find("gift")!, ShopBuySource.player_gift), sale, update, receiver: 2);
    }

    public static OfferWindow GuildOffer(ShopWindowHelper offers, OfferSale sale, Gamestate gamestate, PurchaseService store)
    {
        var promotion = Promote(gamestate, store, new CrmContentGuildOfferMessage
        {
            Texts = Words("guild_barrel"), ItemsForOthers = [new() { Name = "gold", Amount = 10 }, new() { Name = "apple", Amount = 2 }],
            Assets = new() { ["shop_offer_banner_background"] = "bundle://offer_barrel" },
        }, "barrel");
        var kind = offers.Find(promotion.Content)!;
        return kind.CreateWindow(new(promotion, kind, sale.Find("barrel")!, ShopBuySource.Main), sale);
    }

    static Dictionary<string, string> Words(string offer) =>
        new() { ["shop_offer_title"] = $"offer.{offer}.title", ["shop_offer_description"] = $"offer.{offer}.description" };

    static CrmPromotion Promote(Gamestate gamestate, PurchaseService store, CrmContentSpecialOfferMessage content, string id)
    {
        content.PackageId = id;
        content.Package = new() { Id = id, Category = ShopItemCategory.HIDDEN, Items = Items };
        var promotion = new CrmPromotion { PromotionId = gamestate.ActiveCrmPromotions.Count + 1, PromotionSeriesId = id, Content = content };
        gamestate.ActiveCrmPromotions.Add(promotion);
        store.SetState(StoreState.READY, new()
        {
            CurrencySign = "€", Prices = gamestate.ActiveCrmPromotions.GetPackages().Select(package => package.Id).Distinct().ToDictionary(package => package, _ => 4.99m),
        });
        return promotion;
    }
}
