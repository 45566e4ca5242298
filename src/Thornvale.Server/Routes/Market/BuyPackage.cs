using Thornvale.Core.Net.Routes;
using Thornvale.Server.Players;

namespace Thornvale.Server.Routes.Market;

/// <summary>Sells a package of the shop for what players earn in the game.</summary>
sealed class BuyPackage(Purse purse, Prizes prizes, GameClock clock) : Route<MarketBuyPackageRequest>
{
    public override string Name => "market/BuyPackage";

    protected override void Handle(PlayerRequest player, MarketBuyPackageRequest request)
    {
        var package = player.Config.MarketPackagesConfig.Find(package => package.Id == request.packageId)
            ?? throw new RequestRefused(ServerError.BAD_REQUEST, "The shop does not have this.");
        if (package.Limits is { } limits)
        {
            var bought = player.State.PackageLimitList.GetItem(package.Id) ?? new()
            {
                Available = limits.Available, ResetTimestamp = limits.ResetDays > 0 ? clock.StartOf(clock.DayOf(player.Now).AddDays(limits.ResetDays)) : 0,
            };
            if (bought.Available < 1 || limits.EndTimestamp != 0 && limits.EndTimestamp <= player.Now)
                throw new RequestRefused(ServerError.BAD_REQUEST, "The shop has no more of this for you.");
            player.SetItem(s => s.PackageLimitList, package.Id, new() { Available = bought.Available - 1, ResetTimestamp = bought.ResetTimestamp });
        }
        purse.Pay(player, package.CurrencyItem, package.Cost);
        prizes.Give(player, package.Items);
    }
}
