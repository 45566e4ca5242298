using Thornvale.Client.Ui.Gallery;

namespace Thornvale.Shop;

[GallerySamples]
static class MarketSamples
{
    public static MarketPanel MarketPanel(MarketPanel panel, Gamestate gamestate, IServerClock clock)
    {
        static MarketSlot Slot(string item, int amount, int cost, string currency) =>
            new() { Unlock = true, Item = new() { Name = item, Amount = amount }, ItemCost = new(cost, currency) };
        var (limited, sold) = (Slot("scroll_gold", 1, 120, "gold"), Slot("healing_potion", 5, 320, "coin"));
        limited.Limit = new() { Left = 2, Max = 3, ResetTimestamp = clock.CurrentServerTime + 200_000 };
        sold.ItemBought = true;
        gamestate.Markets.SetItem(Markets.PLAYER_MARKET, new()
        {
            ResetTimestamp = clock.CurrentServerTime + 11_520, RefreshCost = new(20, "gold"),
            Slots = [Slot("scroll_silver", 1, 4000, "coin"), limited, sold, new() { CostToUnlock = new(5000, "coin") }, new() { CostToUnlock = new(20_000, "coin") }],
        });
        return panel;
    }
}
