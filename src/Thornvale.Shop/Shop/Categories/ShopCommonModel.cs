using Thornvale.Client.Contracts.Events;
using Thornvale.Client.Services.BattlePass;
using Thornvale.Client.Services.Promotions;
using Thornvale.Client.Services.Promotions.Bonuses;
using Thornvale.Client.Services.Shop;
using Thornvale.Core.Model.Promotions;
using Thornvale.Shop.Offers;
using Thornvale.Shop.Offers.Bonuses;
using Thornvale.Shop.Shop.Gallery;
using Thornvale.Shop.Shop.Items;
using Thornvale.Shop.Shop.Purchase;
using static Thornvale.Client.Analytics.ShopEvents;

namespace Thornvale.Shop.Shop.Categories;

/// <summary>Makes the packages of a category the sections of its tab.</summary>
public sealed class ShopCommonModel(GameConfig config, Gamestate gamestate, PurchaseService store, ShopPurchaseService purchases, ShopWindowHelper offers,
    FirstPurchaseOfferHelper bonuses, BattlePassService passes, BattlePassOfferWindowHelper passOffers, ApplicationNavigation navigation, IServerClock clock)
{
    /// <summary>Above all others.</summary>
    const int GalleryOrder = -1000;

    public IReadOnlyList<IShopListed> GetSections(ShopItemCategory category)
    {
        var sections = new List<ShopSection>();
        foreach (var package in GetPackages(category))
        {
            var section = sections.Find(section => section.Id == package.Section);
            if (section == null) sections.Add(section = new(package.Section, package.SectionOrder + sections.Count, LayoutOf(package)));
            Add(package, section);
        }
        IShopListed[] listed = [.. sections.Where(section => section.Items.Count > 0)
            .OrderBy(section => section.IsGallery ? GalleryOrder : section.Order).SelectMany(List)];
        return bonuses.GetFirstPurchaseOffer() is { } bonus && Array.Exists(listed, item => item is ShopItemBase { Product: not null })
            ? [new ShopFirstPurchase(bonus), .. listed] : listed;
    }

    static IEnumerable<IShopListed> List(ShopSection section)
    {
        ShopItemBase[] items = [.. section.Items.OrderBy(item => item.Order)];
        if (section.IsGallery) return [new ShopGroupHeader(section.Id), new ShopSectionGallery(section.Id, items)];
        if (section.Layout == ShopSectionLayout.DOUBLE_COLUMN && items.Length % 2 == 1)
            items[^1].Layout = ShopSectionLayout.SINGLE_COLUMN; // nobody stands beside it
        return [new ShopGroupHeader(section.Id), .. items];
    }

    /// <summary>A package that is both in the shop and in a promotion is the shop's. What the store does not sell now is left out.</summary>
    IEnumerable<ShopPackageBase> GetPackages(ShopItemCategory category) =>
        config.PackagesConfig.Concat(gamestate.ActiveCrmPromotions.GetPackages().Where(package => FindOffer(package) != null)).Concat(config.MarketPackagesConfig)
            .Where(package => package.Category == category && (package is MarketPackage || store.Find(package.Id) != null)
                && (PassOf(package) is not { } pass || passes.CanUnlockPremiumPass(pass))).DistinctBy(package => package.Id);

    static ShopSectionLayout LayoutOf(ShopPackageBase package) => package.Category == ShopItemCategory.SPECIAL ? ShopSectionLayout.OFFER :
        package.Tags.Contains(ShopItemTags.WIDE) ? ShopSectionLayout.SINGLE_COLUMN : ShopSectionLayout.DOUBLE_COLUMN;

    void Add(ShopPackageBase package, ShopSection section)
    {
        if (package.Group.Length > 0 && section.Items.Find(item => item.GroupId == package.Group) is { } group)
        {
            group.Packages.Add(package);
            return;
        }
        var isWide = package.Category == ShopItemCategory.PACKS && LayoutOf(package) == ShopSectionLayout.SINGLE_COLUMN;
        var item = FindOffer(package) is { } offer ? DescribeOffer(package, section, offer.Promotion, offer.Kind)
            : PassOf(package) is { } pass ? DescribePass(package, section, pass)
            : isWide ? Describe<ShopWideScrollItem>(package, section) : Describe<ShopItemBase>(package, section);
        if (CanShowItem(item) && !section.Items.Exists(other => other.Id == item.Id)) section.Items.Add(item);
    }

    /// <summary>What a newer server promotes may have no row here.</summary>
    (CrmPromotion Promotion, OfferKind Kind)? FindOffer(ShopPackageBase package) =>
        gamestate.ActiveCrmPromotions.GetCrmPromotion(package.Id) is { } promotion && offers.Find(promotion.Content) is { Row.Length: > 0 } kind
            ? (promotion, kind) : null;

    /// <summary>Variants without a row of their own take over that of the one which is gone.</summary>
    ShopSpecialOfferItem DescribeOffer(ShopPackageBase package, ShopSection section, CrmPromotion promotion, OfferKind kind)
    {
        var others = promotion.Content is CrmContentSpecialMultiOfferMessage several
            ? several.Variants.Select(variant => variant.Package).Where(variant => variant.Category == ShopItemCategory.HIDDEN) : [];
        ShopSpecialOfferItem[] variants = [.. others.Prepend(package).Select(variant => Describe<ShopSpecialOfferItem>(variant, section, async _ =>
        {
            await offers.Show(promotion, ShopBuySource.Main);
            return Result.Ok;
        }))];
        var item = Array.Find(variants, variant => variant is { IsSoldOut: false, Product: not null }) ?? variants[0];
        (item.Promotion, item.Kind, item.ChosenSet) = (promotion, kind, promotion.GetChosenSet());
        return item;
    }

    static BattlePassType? PassOf(ShopPackageBase package) => BattlePassService.GetBattlePassType(package.Id) is { Success: true, Data: var pass } ? pass : null;

    ShopBattlePassOfferItem DescribePass(ShopPackageBase package, ShopSection section, BattlePassType pass)
    {
        var item = Describe<ShopBattlePassOfferItem>(package, section, async _ =>
        {
            var answer = await passOffers.Show(pass, "shop");
            if (answer is { Success: true, Data: true }) navigation.OpenBattlePassPanel(new BattlePassSceneParameters { Type = pass });
            return answer;
        });
        (item.BattlePassType, item.EndTimestamp) = (pass, pass == BattlePassType.PREVIOUS ? passes.SpecialOfferExpireTimestamp : 0);
        return item;
    }

    T Describe<T>(ShopPackageBase package, ShopSection section, Func<ShopItemBase, Task<Result>>? onBuy = null) where T : ShopItemBase, new()
    {
        var (limits, market, sold, promotions) = (gamestate.PackageLimitList, config.MarketPackagesConfig, config.PackagesConfig, gamestate.ActiveCrmPromotions);
        var (limit, isGroup) = (package.Limits?.Available ?? -1, package.Group.Length > 0);
        return new()
        {
            Id = package.Id, GroupId = package.Group, Packages = [package], Product = store.Find(package.Id), OnBuy = onBuy ?? purchases.OnBuy,
            Order = package.Order, Layout = section.Layout, DayLimit = isGroup ? -1 : limit,
            AlreadyBought = isGroup || limit < 0 ? 0 : limit - limits.ItemsAvailable(package.Id, market, sold, promotions),
            ResetTimestamp = isGroup ? 0 : limits.ResetTimestamp(package.Id),
            EndTimestamp = isGroup ? 0 : limits.EndTimestamp(package.Id, market, sold, promotions),
        };
    }

    bool CanShowItem(ShopItemBase item) => !item.HideNotAvailable || !item.IsSoldOut && (item.EndTimestamp <= 0 || clock.CurrentServerTime < item.EndTimestamp);
}
