using Thornvale.Client.Services.Promotions;
using Thornvale.Client.Services.Shop;
using Thornvale.Client.Ui.Gallery;
using Thornvale.Core.Model.Promotions;
using Thornvale.Shop.Offers.Prime;
using Thornvale.Shop.Offers.Sets;
using Thornvale.Shop.Shop;
using static Thornvale.Client.Analytics.ShopEvents;

namespace Thornvale.Shop.Offers;

[GallerySamples]
static class OfferSamples
{
    static readonly string[] Gear = ["life_weapon", "life_armor", "life_boots", "life_helmet", "life_gloves", "life_amulet"];

    /// <summary>A hero with all his things.</summary>
    public static OfferWindow Offer(ShopWindowHelper offers, OfferSale sale, Gamestate gamestate, PurchaseService store, IServerClock clock) =>
        Open(Promote(gamestate, store, clock, "one_hero_six_gear_offer", "sunday_captain",
        [
            new() { Name = "ser-aldous", Amount = 1 }, .. Gear.Select(piece => new GearRewardItem { Name = piece, Amount = 1, Rarity = CreatureRarity.EPIC, Stars = 3 }), .. Pack,
        ]), offers, sale);

    public static OfferWindow OfferPack(ShopWindowHelper offers, OfferSale sale, Gamestate gamestate, PurchaseService store, IServerClock clock) =>
        Open(Promote(gamestate, store, clock, "multi_items_promo_offer", "captains_pack", Pack), offers, sale);

    public static OfferWindow OfferTavernPass(ShopWindowHelper offers, OfferSale sale, Gamestate gamestate, PurchaseService store, IServerClock clock) =>
        Open(Promote(gamestate, store, clock, "tavern_pass_offer", "dragons_tavern_pass", [new() { Name = "dragons_tavern_pass", Amount = 1 }], "bram-tallow"), offers, sale);

    /// <summary>The player has not chosen yet.</summary>
    public static OfferWindow OfferSets(ShopWindowHelper offers, OfferSale sale, Gamestate gamestate, PurchaseService store, IServerClock clock) =>
        Open(Promote(gamestate, store, new CrmContentChooseSetOfferMessage
        {
            PackageId = "sets", Package = Sell(clock, "sets", "choose_set_promo_offer", Pack), Texts = Words("weekend_set"),
            PotentialGearSet = new() { Sets = ["life", "wolf", "oak", "frost"], Rarities = [CreatureRarity.EPIC], StarsMax = 3 },
        }), offers, sale);

    /// <summary>Its pieces are a surprise.</summary>
    public static OfferWindow OfferHiddenSet(ShopWindowHelper offers, OfferSale sale, Gamestate gamestate, PurchaseService store, IServerClock clock)
    {
        var promotion = Promote(gamestate, store, new CrmContentChooseSetOfferMessage
        {
            PackageId = "sets", Package = Sell(clock, "sets", "choose_set_promo_offer", Pack), IsHiddenContent = true,
            Texts = Words("grandfathers_wardrobe"),
            PotentialGearSet = new() { Sets = ["life", "oak"], Rarities = [CreatureRarity.RARE, CreatureRarity.EPIC], StarsMax = 3 },
        });
        promotion.SetProgress(OfferProgress.Set, "oak");
        return Open(promotion, offers, sale);
    }

    public static SetSelectionWindow OfferSetChoice(WindowStack windows, GameConfig config) => new(windows, [.. config.GearSetConfig.Select(set => set.SetConfigId)], "oak");

    public static OfferWindow OfferInBank(ShopWindowHelper offers, OfferSale sale, Gamestate gamestate, PurchaseService store, IServerClock clock) =>
        Open(Promote(gamestate, store, new CrmContentAccumulatorOffer
        {
            PackageId = "bank", Package = Sell(clock, "bank", "simple_image", [new() { Name = "gold", Amount = 180 }]), Texts = Words("brass_pig"),
            Assets = new() { ["shop_offer_banner_background"] = "bundle://offer_bank" },
            Accumulator = new() { BuyThreshold = 100, Limit = 300, ItemType = "gold" },
        }), offers, sale);

    public static OfferWindow OfferOfSeveral(ShopWindowHelper offers, OfferSale sale, Gamestate gamestate, PurchaseService store, IServerClock clock) =>
        Open(Promote(gamestate, store, new CrmContentSpecialMultiOfferMessage
        {
            Texts = Words("weekend_market"),
            Variants = [.. ((string[])["small", "large", "whole"]).Index().Select(crate => new CrmContentSpecialOfferMessage
            {
                PackageId = crate.Item, Package = Sell(clock, crate.Item, "multi_variants_promo_offer", Pack[..(crate.Index + 2)]),
                Texts = new() { ["shop_offer_variant_title"] = $"offer.weekend_market.{crate.Item}", ["shop_offer_variant_hot"] = $"offer.weekend_market.{crate.Item}_hot",
                    ["shop_offer_variant_badge"] = crate.Index == 1 ? "offer.weekend_market.large_badge" : "" },
            })],
        }), offers, sale);

    public static OfferWindow OfferOnPath(ShopWindowHelper offers, OfferSale sale, Gamestate gamestate, PurchaseService store, IServerClock clock)
    {
        var promotion = Promote(gamestate, store, new PathOfferContent
        {
            Texts = new() { ["title"] = "offer.garden_path.title", ["description"] = "offer.garden_path.description" }, HeaderSize = "Big",
            Assets = new() { ["shop_offer_banner_background"] = "bundle://offer_path", ["background"] = "bundle://garden", ["walker"] = "bundle://garden_hedgehog" },
            FakePackage = new() { Id = "path", Tags = ["simple_image"], Limits = new() { EndTimestamp = clock.CurrentServerTime + 108_000 } },
            Path = [.. Enumerable.Range(0, 10).Select(step => step % 3 == 2
                ? new PathOfferContent.PathElement { Type = "Package", Package = Sell(clock, $"step {step}", "", Pack[1..]) }
                : new() { Type = "Free", FreeItem = Pack[step % 4] })],
        });
        promotion.SetProgress(OfferProgress.LastStep, 1);
        return Open(promotion, offers, sale);
    }

    public static PrimeWindow PrimeOffer(ApplicationNavigation navigation, WindowStack windows) => new(navigation, windows);

    public static RedirectInfoWindow PrimeNews(ApplicationNavigation navigation, WindowStack windows) => new(windows, navigation, new()
    {
        Assets = new() { ["prime_window_background"] = "bundle://offer_prime", ["prime_card_content"] = "bundle://offer_present" },
        Texts = new()
        {
            ["prime_window_title"] = "offer.notice_patrons.title", ["prime_window_upper_main_description"] = "offer.notice_patrons.upper_main_description",
            ["prime_window_upper_sub_description"] = "offer.notice_patrons.upper_sub_description",
            ["upper_button_label"] = "offer.notice_patrons.upper_button_label", ["prime_main_card_description"] = "offer.notice_patrons.main_card_description",
            ["prime_sub_card_description"] = "offer.notice_patrons.sub_card_description",
            ["prime_lower_window_description"] = "offer.notice_patrons.lower_window_description", ["lower_button_label"] = "offer.notice_patrons.lower_button_label",
        },
    });

    public static ShopPanel OfferRows(ShopPanel shop, Gamestate gamestate, PurchaseService store, IServerClock clock)
    {
        Promote(gamestate, store, clock, "multi_items_promo_offer", "captains_pack", Pack, "ser-aldous", "rook");
        Promote(gamestate, store, clock, "starter_pack_promo_offer", "starter_pack", [new() { Name = "tansy", Amount = 1 }, .. Pack]);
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

    static CrmPromotion Promote(Gamestate gamestate, PurchaseService store, IServerClock clock, string tag, string offer, List<RewardItem> items, params List<string> figures) =>
        Promote(gamestate, store, new CrmContentSpecialOfferMessage { PackageId = offer, Layout = figures, Package = Sell(clock, offer, tag, items), Texts = Words(offer) });

    static CrmPromotion Promote(Gamestate gamestate, PurchaseService store, CrmContent content)
    {
        var promotion = new CrmPromotion { PromotionId = gamestate.ActiveCrmPromotions.Count + 1, Content = content };
        gamestate.ActiveCrmPromotions.Add(promotion);
        store.SetState(StoreState.READY,
            new() { CurrencySign = "€", Prices = gamestate.ActiveCrmPromotions.GetPackages().DistinctBy(package => package.Id).ToDictionary(package => package.Id, _ => 9.99m) });
        return promotion;
    }

    static InAppPurchasePackage Sell(IServerClock clock, string id, string tag, List<RewardItem> items) => new()
    {
        Id = id, Category = ShopItemCategory.SPECIAL, Section = "offers", Tags = [tag], Items = items,
        Limits = new() { Available = 1, EndTimestamp = clock.CurrentServerTime + 108_000 },
    };

    /// <param name="offer">One of the world's.</param>
    static Dictionary<string, string> Words(string offer) => new()
    {
        ["shop_offer_title"] = $"offer.{offer}.title", ["shop_offer_description"] = $"offer.{offer}.description",
        ["shop_offer_hot_label"] = "offer.weekend_set.hot_label", ["shop_offer_value"] = "offer.sunday_captain.value",
    };
}
