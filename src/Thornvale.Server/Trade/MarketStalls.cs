namespace Thornvale.Server.Trade;

/// <summary>Fills the slots of a player's markets.</summary>
public sealed class MarketStalls(GameWorld world, GameClock clock, Random random)
{
    const long Hour = 60 * 60;

    /// <summary>New goods. They follow from player and time, so that a refused request does not change them. What the player has opened stays open.</summary>
    public Market Fill(PlayerRequest player, MarketPlan plan, Market? before)
    {
        var (_, start, end) = PeriodOf(plan, player.Now);
        var goods = plan.Goods.ToArray();
        new Random((int)(start / Hour) * 7919 + player.PlayerId).Shuffle(goods);
        var market = new Market { ResetTimestamp = end, RefreshCost = plan.RefreshCost };
        Price[] prices = [.. Enumerable.Repeat(new Price(0, ""), plan.Slots), .. plan.MoreSlots];
        foreach (var (place, (price, ware)) in prices.Zip(goods.OrderByDescending(ware => ware.Always)).Index())
        {
            var open = place < plan.Slots || before?.Slots.ElementAtOrDefault(place)?.Unlock == true;
            market.Slots.Add(Offer(new() { CostToUnlock = price, Unlock = open }, ware, end));
        }
        return market;
    }

    /// <summary>Its goods stay. Those of a later time than now were brought by a wrong clock.</summary>
    public bool IsFresh(PlayerRequest player, MarketPlan plan, Market market) => GameClock.IsAhead(market.ResetTimestamp, player.Now, time => PeriodOf(plan, time));

    /// <summary>Other goods before their time. What has a limit stays, unless it is there to make room.</summary>
    public void Refresh(PlayerRequest player, string marketId)
    {
        var market = player.ChangeItem(s => s.Markets, marketId);
        var changing = market.Slots.ToLookup(slot => slot.Limit == null || slot is { OverrideGlobalNoRefreshCondition: true, Limit.Left: > 0 });
        if (market.RefreshCost.Cost == 0 || !changing[true].Any()) throw new RequestRefused(ServerError.BAD_REQUEST, "This market has nothing else for you now.");
        var (staying, shown) = (Names(changing[false]), Names(changing[true]));
        var goods = world.Markets[marketId].Goods.Where(ware => (ware.Limit == 0 || ware.Refreshed) && !staying.Contains(NameOf(ware.Item))).ToArray();
        random.Shuffle(goods);
        var limits = player.Remember<MadeRoom>().Limits;
        foreach (var slot in changing[true].Where(slot => slot.Limit != null)) limits[KeyOf(slot)] = slot.Limit!;
        foreach (var (slot, ware) in changing[true].Zip(goods.OrderBy(ware => shown.Contains(NameOf(ware.Item)))))
        {
            Offer(slot, ware, market.ResetTimestamp);
            if (slot.Limit is { } limit && limits.GetValueOrDefault(KeyOf(slot)) is { } before && before.ResetTimestamp == limit.ResetTimestamp)
                limit.Left = Math.Min(limit.Left, before.Left);
        }

        string KeyOf(MarketSlot slot) => $"{marketId} {NameOf(slot.Item)}";
    }

    /// <summary>As players see it: pieces are called after what they make.</summary>
    public string NameOf(RewardItem item) => item.ToGameItem(world.Config.GameItemsConfig).Name;

    HashSet<string> Names(IEnumerable<MarketSlot> slots) => [.. slots.Select(slot => NameOf(slot.Item))];

    static MarketSlot Offer(MarketSlot slot, MarketPlan.Ware ware, long end)
    {
        (slot.Item, slot.ItemCost, slot.ItemBought, slot.OverrideGlobalNoRefreshCondition) = (ware.Item.Clone(), ware.Cost, false, ware.Refreshed);
        slot.Limit = ware.Limit > 0 ? new() { Left = ware.Limit, Max = ware.Limit, ResetTimestamp = end } : null;
        return slot;
    }

    Period PeriodOf(MarketPlan plan, long now)
    {
        var (period, length) = (plan.Hours > 0 ? clock.Day(now) : clock.Week(now), plan.Hours * Hour);
        if (length == 0) return period;
        var start = period.Start + (now - period.Start) / length * length;
        return period with { Start = start, End = Math.Min(start + length, period.End) };
    }

    /// <summary>How much was left of goods when they made room for others, by market and good: what was bought counts until its time is over.</summary>
    [StoredAs("MadeRoom")]
    sealed class MadeRoom
    {
        public Dictionary<string, MarketSlotLimit> Limits { get; set; } = [];
    }
}
