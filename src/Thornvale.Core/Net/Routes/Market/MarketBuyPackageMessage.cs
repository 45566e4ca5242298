/*
 * Sends the package id to the package purchase route, with no response type declared.
 */
namespace Thornvale.Core.Net.Routes;

public class MarketBuyPackageMessage : GamestateOnlyMessage<MarketBuyPackageRequest>
{
    public override string Name => "market/BuyPackage";
}

public class MarketBuyPackageRequest : BaseRequestMsg
{
    public string packageId { get; set; } = "";
}
