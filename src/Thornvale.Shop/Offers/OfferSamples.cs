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
        Open(Promote(gamestate, store, clock, "one_hero_six_gear_offer", "The Sunday Knight",
        [
            new() { Name = "ser-aldous", Amount = 1 }, .. Gear.Select(piece => new GearRewardItem { Name = piece, Amount = 1, Rarity = CreatureRarity.EPIC, Stars = 3 }), .. Pack,
        ]), offers, sale);

    public static OfferWindow OfferPack(ShopWindowHelper offers, OfferSale sale, Gamestate gamestate, PurchaseService store, IServerClock clock) =>
        Open(Promote(gamestate, store, clock, "multi_items_promo_offer", "The Captain's Pack", Pack), offers, sale);

    public static OfferWindow OfferTavernPass(ShopWindowHelper offers, OfferSale sale, Gamestate gamestate, PurchaseService store, IServerClock clock) =>
        Open(Promote(gamestate, store, clock, "tavern_pass_offer", "The Tavern Pass", [new() { Name = "dragons_tavern_pass", Amount = 1 }], "bram-tallow"), offers, sale);

    /// <summary>The player has not chosen yet.</summary>
    public static OfferWindow OfferSets(ShopWindowHelper offers, OfferSale sale, Gamestate gamestate, PurchaseService store, IServerClock clock) =>
        Open(Promote(gamestate, store, new CrmContentChooseSetOfferMessage
        {
            PackageId = "sets", Package = Sell(clock, "sets", "choose_set_promo_offer", Pack), Texts = Words("A Set of Your Own"),
            PotentialGearSet = new() { Sets = ["life", "wolf", "oak", "frost"], Rarities = [CreatureRarity.EPIC], StarsMax = 3 },
        }), offers, sale);

    /// <summary>Its pieces are a surprise.</summary>
    public static OfferWindow OfferHiddenSet(ShopWindowHelper offers, OfferSale sale, Gamestate gamestate, PurchaseService store, IServerClock clock)
    {
        var promotion = Promote(gamestate, store, new CrmContentChooseSetOfferMessage
        {
            PackageId = "sets", Package = Sell(clock, "sets", "choose_set_promo_offer", Pack), IsHiddenContent = true,
            Texts = new(Words("A Set in the Dark")) { ["header"] = "Gear of a set that you choose", ["artifacts_amount"] = "3 pieces" },
            PotentialGearSet = new() { Sets = ["life", "oak"], Rarities = [CreatureRarity.RARE, CreatureRarity.EPIC], StarsMax = 3 },
        });
        promotion.SetProgress(OfferProgress.Set, "oak");
        return Open(promotion, offers, sale);
    }

    public static SetSelectionWindow OfferSetChoice(WindowStack windows, GameConfig config) => new(windows, [.. config.GearSetConfig.Select(set => set.SetConfigId)], "oak");

    public static OfferWindow OfferInBank(ShopWindowHelper offers, OfferSale sale, Gamestate gamestate, PurchaseService store, IServerClock clock) =>
        Open(Promote(gamestate, store, new CrmContentAccumulatorOffer
        {
            PackageId = "bank", Package = Sell(clock, "bank", "simple_image", [new() { Name = "gold", Amount = 180 }]), Texts = Words("The Brass Pig"),
            Assets = new() { ["shop_offer_banner_background"] = "bundle://offer_bank" },
            Accumulator = new() { BuyThreshold = 100, Limit = 300, ItemType = "gold" },
        }), offers, sale);

    public static OfferWindow OfferOfSeveral(ShopWindowHelper offers, OfferSale sale, Gamestate gamestate, PurchaseService store, IServerClock clock) =>
        Open(Promote(gamestate, store, new CrmContentSpecialMultiOfferMessage
        {
            Texts = Words("The Weekend Market"),
            Variants = [.. ((string[])["Small Crate", "Large Crate", "The Whole Cart"]).Index().Select(crate => new CrmContentSpecialOfferMessage
            {
                PackageId = crate.Item, Package = Sell(clock, crate.Item, "multi_variants_promo_offer", Pack[..(crate.Index + 2)]),
                Texts = new() { ["shop_offer_variant_title"] = crate.Item, ["shop_offer_variant_hot"] = "Fresh this morning",
                    ["shop_offer_variant_badge"] = crate.Index == 1 ? "Most\nliked" : "" },
            })],
        }), offers, sale);

    public static OfferWindow OfferOnPath(ShopWindowHelper offers, OfferSale sale, Gamestate gamestate, PurchaseService store, IServerClock clock)
    {
        var promotion = Promote(gamestate, store, new PathOfferContent
        {
            Texts = new() { ["title"] = "The Garden Path", ["description"] = "Mind the hedgehog." }, HeaderSize = "Big",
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
            ["prime_window_title"] = "News for patrons", ["prime_window_upper_main_description"] = "A present each month",
            ["prime_window_upper_sub_description"] = "It waits at your seat.",
            ["upper_button_label"] = "What is in it?", ["prime_main_card_description"] = "The patron's parcel", ["prime_sub_card_description"] = "String included",
            ["prime_lower_window_description"] = "The first one comes today.", ["lower_button_label"] = "To the seats",
        },
    });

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

    static CrmPromotion Promote(Gamestate gamestate, PurchaseService store, IServerClock clock, string tag, string title, List<RewardItem> items, params List<string> figures) =>
        Promote(gamestate, store, new CrmContentSpecialOfferMessage { PackageId = title, Layout = figures, Package = Sell(clock, title, tag, items), Texts = Words(title) });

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

    static Dictionary<string, string> Words(string title) => new()
    {
        ["shop_offer_title"] = title, ["shop_offer_hot_label"] = "Only this weekend", ["shop_offer_description"] = "Comes with everything but the horse.",
        ["shop_offer_value"] = "6x\nvalue",
    };
}
