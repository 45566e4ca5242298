namespace Thornvale.Shop;

/// <summary>Reads the slots of all markets, whose records differ.</summary>
public sealed class MarketSlots(GameConfig config, ItemLooks looks)
{
    /// <summary>Each price counts for one of the item.</summary>
    public IEnumerable<MarketSlotItem> Read(Market market)
    {
        var next = market.Slots.FindIndex(slot => !slot.Unlock);
        foreach (var (index, slot) in market.Slots.Index())
            yield return Read(index, slot.Item, slot.ItemCost with { Cost = slot.ItemCost.Cost * slot.Item.Amount }) with
            {
                State = !slot.Unlock ? MarketSlotState.CLOSED : IsSold(slot) ? MarketSlotState.SOLD : MarketSlotState.OPEN,
                UnlockCost = index == next ? slot.CostToUnlock : null,
                Left = slot.Limit?.Left ?? 0,
                Limit = slot.Limit?.Max ?? 0,
                Renewal = slot.Limit?.ResetTimestamp ?? 0,
            };
    }

    /// <summary>Only shards have a price for each. What needs medals that the player does not have is not shown.</summary>
    public IEnumerable<MarketSlotItem> Read(CustomMarket market)
    {
        foreach (var (index, slot) in market.Slots.Index())
            switch (slot)
            {
                case MissingHeroShardsMarketSlot shards:
                    yield return Read(index, shards.ShardReward, shards.Cost with { Cost = shards.Cost.Cost * shards.ShardReward.Amount }) with
                    {
                        State = Sold(shards.ItemBought),
                        Left = shards.Limit,
                        Limit = shards.Limit,
                        Renewal = shards.HasMultipleShards ? shards.RefreshTimestamp : 0,
                    };
                    break;
                case DailyGearMarketSlot gear:
                    yield return Read(index, gear.Reward, gear.Cost) with { State = Sold(gear.ItemBought), Renewal = gear.RefreshTimestamp };
                    break;
                case SimpleItemWithPriceMarketSlot simple:
                    yield return Read(index, simple.Reward, simple.Cost) with
                    {
                        State = Sold(simple.ItemBought),
                        Left = simple.Limit?.Left ?? 0,
                        Limit = simple.Limit?.Max ?? 0,
                        Renewal = simple.HasUnlimitedPurchaseTime ? 0 : simple.EndTimestamp,
                    };
                    break;
                case RewardForMedalMarketSlot { IsUnlocked: true } medal:
                    yield return Read(index, medal.Reward, medal.Cost);
                    break;
            }
    }

    MarketSlotItem Read(int index, RewardItem item, Price cost)
    {
        var name = item.ToGameItem(config.GameItemsConfig).Name;
        var category = item is ShardReward ? GameItemCategory.SHARD : config.GameItemsConfig.GetCategory(name);
        return new(index, item, cost) { Look = looks.Of(item), ItemName = name, Category = category };
    }

    static bool IsSold(MarketSlot slot) => slot.Limit is { Max: > 0 } limit ? limit.Left < 1 : slot.ItemBought;
    static MarketSlotState Sold(bool bought) => bought ? MarketSlotState.SOLD : MarketSlotState.OPEN;
}
