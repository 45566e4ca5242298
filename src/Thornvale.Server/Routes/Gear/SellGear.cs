using Thornvale.Core.Model.State;
using Thornvale.Core.Net.Routes;
using Thornvale.Server.Players;

namespace Thornvale.Server.Routes.Gear;

/// <summary>Buys gear that nobody wears from the player.</summary>
sealed class SellGear(Prizes prizes) : Route<GearSellMessage.Request>
{
    protected override void Handle(PlayerRequest player, GearSellMessage.Request request)
    {
        var (bag, prices) = (player.State.GearCollection, player.Config.GearPriceConfig);
        int coins = 0;
        foreach (int id in request.Ids.Distinct().ToArray())
        {
            if (bag.GetItem(id) is not { UsedBy: Core.Model.State.Gear.FREE } gear) throw new RequestRefused(ServerError.BAD_REQUEST, "This piece is not in your bag.");
            Anvil.RefuseWhileRolling(player, id);
            coins += prices.GetPrice(gear.Rarity, gear.Stars) ?? 0;
        }
        foreach (int id in request.Ids.Distinct()) player.Discard(id);
        if (coins > 0) prizes.Give(player, [new() { Name = "coin", Amount = coins }]);
    }
}

static class DiscardedGear
{
    /// <summary>A piece of gear goes, and with it the news of it.</summary>
    public static void Discard(this PlayerRequest player, int gearId)
    {
        player.RemoveItem(s => s.GearCollection, gearId);
        player.Withdraw<GearListNotificationDetails>(notice => notice.GearId == gearId);
    }
}
