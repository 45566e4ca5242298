using Thornvale.Core.Net.Routes;
using Thornvale.Server.Players;

namespace Thornvale.Server.Routes.Gear;

/// <summary>Buys gear that nobody wears from the player.</summary>
sealed class SellGear(Prizes prizes) : Route<GearSellMessage.Request>
{
    public override string Name => "gear/Sell";

    protected override void Handle(PlayerRequest player, GearSellMessage.Request request)
    {
        var (bag, prices) = (player.State.GearCollection, player.Config.GearPriceConfig);
        int coins = 0;
        foreach (int id in request.Ids.Distinct().ToArray())
        {
            if (bag.GetItem(id) is not { UsedBy: Core.Model.State.Gear.FREE } gear) throw new RequestRefused(ServerError.BAD_REQUEST, "This piece is not in your bag.");
            coins += prices.GetPrice(gear.Rarity, gear.Stars) ?? 0;
        }
        foreach (int id in request.Ids) player.RemoveItem(s => s.GearCollection, id);
        if (coins > 0) prizes.Give(player, [new() { Name = "coin", Amount = coins }]);
    }
}
