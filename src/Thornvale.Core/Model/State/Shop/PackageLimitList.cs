using Thornvale.Core.Model.Promotions;

namespace Thornvale.Core.Model.State;

/// <summary>How many more times a package may be bought.</summary>
public class PackageLimit
{
    public int Available { get; set; }
    public long ResetTimestamp { get; set; }
}

/// <summary>The server lists a package once it was bought; before that its configuration or promotion tells the limit.</summary>
public class PackageLimitList : Collection<string, PackageLimit>
{
    const int Unlimited = -1;

    public int ItemsAvailable(string packageId, MarketPackageConfig marketPackages,
        InAppPurchasePackageConfig inAppPurchasePackages, CrmPromotionList promotions)
    {
        if (GetItem(packageId) is { } limit) return limit.Available;
        var package = OfSpecialOffer(packageId, promotions) ?? OfShop(packageId, marketPackages, inAppPurchasePackages) ?? OfPromotion(packageId, promotions);
        return package?.Limits?.Available ?? Unlimited;
    }

    public long ResetTimestamp(string packageId) => GetItem(packageId)?.ResetTimestamp ?? 0;

    public long EndTimestamp(string packageId, MarketPackageConfig marketPackages,
        InAppPurchasePackageConfig inAppPurchasePackages, CrmPromotionList promotions)
    {
        if (OfSpecialOffer(packageId, promotions) is { } offered) return offered.Limits?.EndTimestamp ?? 0;
        if (GetItem(packageId) is { Available: < 1 }) return 0;
        var package = OfShop(packageId, marketPackages, inAppPurchasePackages) ?? OfPromotion(packageId, promotions);
        return package?.Limits?.EndTimestamp ?? 0;
    }

    static ShopPackageBase? OfSpecialOffer(string packageId, CrmPromotionList promotions) =>
        promotions.GetSpecialOfferMessages().Find(offer => offer.PackageId == packageId)?.Package;

    static ShopPackageBase? OfPromotion(string packageId, CrmPromotionList promotions) => promotions.GetPackages().Find(package => package.Id == packageId);

    static ShopPackageBase? OfShop(string packageId, MarketPackageConfig marketPackages, InAppPurchasePackageConfig inAppPurchasePackages) =>
        (ShopPackageBase?)marketPackages.Find(p => p.Id == packageId) ?? inAppPurchasePackages.Find(p => p.Id == packageId);
}
