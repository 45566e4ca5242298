using Thornvale.Client.Contracts.Shop;

namespace Thornvale.Client.Services.Shop;

/// <summary>What the shop has for the player now, so that nobody is sent there for nothing.</summary>
public sealed class ShopShelves(PurchaseService store, Gamestate gamestate, GameConfig config)
{
    public bool HasSubscriptions => store.State == StoreState.READY && config.SubscriptionsConfig.Count > 0;
    public bool HasExperienceBoosts => Has(item => config.XpBoostConfig.GetBoost(item) != null);

    public bool Has(string item) => Has(other => other == item);

    /// <summary>Where the shop has a currency, whenever it sells any. All others have to be earned, or come in offers.</summary>
    public static ShopSceneParameters.Mode? PageOf(string? currency) => currency switch
    {
        "coin" => ShopSceneParameters.Mode.SOFT_CURRENCY,
        "gold" => ShopSceneParameters.Mode.HARD_CURRENCY,
        "apple" => ShopSceneParameters.Mode.APPLES,
        _ => null,
    };

    bool Has(Func<string, bool> wanted) => config.MarketPackagesConfig.Concat<ShopPackageBase>(config.PackagesConfig)
        .Concat(gamestate.ActiveCrmPromotions.GetPackages())
        .Any(package => package.Category != ShopItemCategory.HIDDEN && package.Items.Exists(item => wanted(item.Name)) && CanBuy(package));

    bool CanBuy(ShopPackageBase package) => (package is MarketPackage || store.Find(package.Id) != null) && gamestate.PackageLimitList
        .ItemsAvailable(package.Id, config.MarketPackagesConfig, config.PackagesConfig, gamestate.ActiveCrmPromotions) != 0;
}
