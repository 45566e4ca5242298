using Thornvale.Core.Model.Config;
using Thornvale.Core.Model.Promotions;
using Thornvale.Server.Players;
using Thornvale.Server.Trade;
using Thornvale.Server.World;

namespace Thornvale.Server.Offers;

/// <summary>Sells the packages of promotions, each while its promotion runs and its rules allow it.</summary>
public sealed class OfferSales(GameWorld world, PackageSale sale)
{
    /// <summary>Those of the promotions that the player has.</summary>
    public IEnumerable<KeyValuePair<string, decimal>> PricesFor(PlayerRequest player) =>
        player.Memory<RunningOffers>().Now.SelectMany(run => world.Offers.TryGetValue(run.Name, out var plan) ? plan.Prices : []);

    /// <returns>Nothing when no promotion offers it now.</returns>
    public static T? Find<T>(PlayerRequest player, string packageId) where T : ShopPackageBase =>
        player.State.ActiveCrmPromotions.GetPackages().OfType<T>().FirstOrDefault(package => package.Id == packageId);

    /// <summary>Hands out what was paid. An offer that has nothing more for the player is over.</summary>
    public void Give(PlayerRequest player, ShopPackageBase package)
    {
        var promotion = player.State.ActiveCrmPromotions.GetCrmPromotion(package.Id)!;
        sale.Give(player, package);
        if (new CrmPromotionList { promotion }.GetPackages().TrueForAll(other => player.State.PackageLimitList.GetItem(other.Id) is { Available: < 1 }))
            player.EndOffer(promotion.PromotionId);
    }
}
