using Thornvale.Client.Services.Shop;
using Thornvale.Core.Model.Promotions;
using Thornvale.Shop.Shop.Categories;
using Thornvale.Shop.Shop.Items;

namespace Thornvale.Shop.Tests.Shop;

public sealed class CategoryTests : IDisposable
{
    readonly RunningGame _game = new();

    public void Dispose() => _game.Dispose();

    static MarketPackage Sell(string id, string section = "a", int order = 0, string group = "", params string[] tags) =>
        new() { Id = id, Category = ShopItemCategory.SPECIAL, Section = section, Order = order, Group = group, Tags = [.. tags], Limits = new() { Available = 1 } };

    string List(params IEnumerable<MarketPackage> packages)
    {
        var config = _game.App.Get<GameConfig>();
        config.MarketPackagesConfig.AddRange(packages);
        return string.Join(" ", _game.App.Get<ShopCommonModel>().GetSections(ShopItemCategory.SPECIAL)
            .Select(item => item is ShopItemBase { Packages.Count: > 1 and var count } ? $"{item.Key}({count})" : item.Key));
    }

    [Fact]
    public void Sections_come_in_their_order_with_alternatives_in_one_offer() =>
        Assert.Equal("header/a first red(2) header/b second",
            List(Sell("red", group: "colours", order: 2), Sell("second", "b"), Sell("first", order: 1), Sell("blue", group: "colours")));

    [Fact]
    public void What_is_gone_and_hides_takes_its_empty_section_with_it()
    {
        var limits = _game.App.Get<Gamestate>().PackageLimitList;
        foreach (var id in (string[])["hidden", "shown"]) limits.SetItem(id, new() { Available = 0 });
        Assert.Equal("header/b shown", List(Sell("hidden", tags: ShopItemTags.HIDE_NOT_AVAILABLE_ITEMS), Sell("shown", "b")));
    }

    [Fact]
    public void A_package_that_is_also_promoted_stands_there_once_and_only_while_the_store_sells_it()
    {
        InAppPurchasePackage package = new() { Id = "pack", Category = ShopItemCategory.SPECIAL, Section = "a" };
        _game.App.Get<GameConfig>().PackagesConfig.Add(package);
        _game.App.Get<Gamestate>().ActiveCrmPromotions.Add(new()
        {
            Content = new CrmContentSpecialOfferMessage { PackageId = "pack", Package = new() { Id = "pack", Category = ShopItemCategory.SPECIAL, Section = "a" } },
        });
        Assert.Equal("", List());
        _game.App.Get<PurchaseService>().SetState(StoreState.READY, new() { Prices = { ["pack"] = 1 } });
        Assert.Equal("header/a pack", List());
    }

    [Fact]
    public void An_offer_of_several_packages_stands_there_as_one_that_can_still_be_had()
    {
        CrmContentSpecialOfferMessage Variant(string id, ShopItemCategory category) =>
            new() { PackageId = id, Package = new() { Id = id, Category = category, Section = "a", Limits = new() { Available = 1 } } };
        var state = _game.App.Get<Gamestate>();
        state.ActiveCrmPromotions.Add(new()
        {
            Content = new CrmContentSpecialMultiOfferMessage { Variants = [Variant("small", ShopItemCategory.SPECIAL), Variant("large", ShopItemCategory.HIDDEN)] },
        });
        _game.App.Get<PurchaseService>().SetState(StoreState.READY, new() { Prices = { ["small"] = 1, ["large"] = 2 } });
        Assert.Equal("header/a small", List());
        state.PackageLimitList.SetItem("small", new() { Available = 0 });
        Assert.Equal("header/a large", List());
    }

    [Fact]
    public void Every_offer_has_its_picture_and_its_words()
    {
        var (config, texts, pictures, store) = (_game.App.Get<GameConfig>(), _game.App.Get<LocalizationManager>(), _game.App.Get<AssetBundleMap>(),
            _game.App.Get<PurchaseService>());
        store.SetState(StoreState.READY, new() { Prices = config.PackagesConfig.ToDictionary(package => package.Id, _ => 1m) });
        foreach (var category in Enum.GetValues<ShopItemCategory>().Where(category => category > ShopItemCategory.HIDDEN))
            foreach (var item in _game.App.Get<ShopCommonModel>().GetSections(category))
            {
                string[] keys = item switch
                {
                    ShopItemBase offer => [LocalizationHelper.ShopOfferName(offer.OfferId), LocalizationHelper.ShopOfferDescription(offer.OfferId),
                        .. offer is ShopWideScrollItem { Package.Limits: { } limits } ? (string[])[LocalizationHelper.GetOfferLimit(limits.ResetDays)] : []],
                    ShopGroupHeader header => [LocalizationHelper.ShopHeaderLabel(header.Group)],
                    _ => [],
                };
                Assert.All(keys, key => Assert.True(texts.HasText(key), key));
                if (item is ShopItemBase shown) Assert.Equal((shown.OfferId, "local_shop"), (shown.OfferId, pictures.GetBundleSprite(shown.OfferId)));
            }
    }
}
