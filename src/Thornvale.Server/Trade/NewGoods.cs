namespace Thornvale.Server.Trade;

/// <summary>Opens the markets to each player, brings new goods when it is time, and lets him ask for others once a day for nothing.</summary>
sealed class NewGoods(GameWorld world, GameClock clock, MarketStalls stalls) : Renewal
{
    public const string FreeRefresh = "market_refresh";

    public override void Renew(PlayerRequest player)
    {
        foreach (var gone in player.State.Markets.Keys.Except(world.Markets.Keys).ToArray()) player.RemoveItem(s => s.Markets, gone);
        foreach (var (id, plan) in world.Markets)
        {
            var market = player.State.Markets.GetItem(id);
            if (market != null && stalls.IsFresh(player, plan, market)) continue;
            var goods = stalls.Fill(player, plan, market);
            player.SetItem(s => s.Markets, id, goods);
            // Nobody is called to what he can't buy.
            var canBuy = goods.Slots.Exists(slot => slot.Unlock && slot.ItemCost.Cost * slot.Item.Amount <= player.State.GameItems.GetAmount(slot.ItemCost.CurrencyItem));
            if (market != null && canBuy) player.NotifyMarket(Markets.NewsOf(id));
        }
        if (world.Markets.Count == 0 || clock.IsAhead(player.Memory<Refreshes>().NextFree)) return;
        var refreshes = player.Remember<Refreshes>();
        refreshes.NextFree = clock.Tomorrow;
        var free = 1 + (player.State.Commander.VipBoost is { Active: true } prime ? prime.FreeMarketRefreshBonus : 0);
        var missing = free - refreshes.Daily;
        if (missing <= 0) return;
        player.Change(s => s.GameItems).Add(FreeRefresh, missing);
        refreshes.Daily = free;
    }

    /// <summary>The player asks for other goods for nothing. What each day brings goes first, and a ticket that he has won keeps.</summary>
    public static void UseFree(PlayerRequest player, Purse purse)
    {
        purse.Pay(player, FreeRefresh, 1);
        var refreshes = player.Remember<Refreshes>();
        refreshes.Daily = Math.Max(0, refreshes.Daily - 1);
    }

    [StoredAs("Refreshes")]
    sealed class Refreshes
    {
        public long NextFree { get; set; }
        /// <summary>How many of those that each day brings are left.</summary>
        public int Daily { get; set; }
    }
}
