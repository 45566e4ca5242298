using Thornvale.Core.Model.Config;
using Thornvale.Core.Net.Routes;
using Thornvale.Server.Offers;
using Thornvale.Server.Players;
using Thornvale.Server.Trade;

namespace Thornvale.Server.Routes.Market;

/// <summary>Sells a package of the shop for what players earn in the game.</summary>
sealed class BuyPackage(Purse purse, PackageSale sale, OfferSales offers) : Route<MarketBuyPackageRequest>
{
    protected override void Handle(PlayerRequest player, MarketBuyPackageRequest request)
    {
        var ofShop = player.Config.MarketPackagesConfig.Find(package => package.Id == request.packageId);
        var package = ofShop ?? OfferSales.Find<MarketPackage>(player, request.packageId) ?? throw new RequestRefused(ServerError.BAD_REQUEST, "The shop does not have this.");
        purse.Pay(player, package.CurrencyItem, package.Cost);
        if (ofShop == null) offers.Give(player, package);
        else sale.Give(player, package);
    }
}
