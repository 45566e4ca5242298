using Thornvale.Core.Model.Config;
using Thornvale.Core.Model.State;
using Thornvale.Core.Net.Routes;
using Thornvale.Server.Players;
using Thornvale.Server.Trade;

namespace Thornvale.Server.Routes.Market;

/// <summary>Sells what lies in a slot of the market in which each has rules of its own.</summary>
sealed class BuyCustomItem(MarketStalls stalls, Purse purse, Prizes prizes)
    : Route<CustomMarketBuyItemMessage.CustomMarketBuyItemRequest, CustomMarketBuyItemMessage.CustomMarketBuyItemResponse>
{
    protected override CustomMarketBuyItemMessage.CustomMarketBuyItemResponse Handle(PlayerRequest player, CustomMarketBuyItemMessage.CustomMarketBuyItemRequest request)
    {
        var (item, price) = Take(player.Change(s => s.CustomMarket).Slots.ElementAtOrDefault(request.Index));
        if (item == null || stalls.NameOf(item) != request.ItemName) throw new RequestRefused(ServerError.BAD_REQUEST, "The market does not have this any more.");
        purse.Pay(player, price);
        return new() { Status = true, RequestId = request.RequestId, BoughtItem = prizes.Give(player, [item])[0] };
    }

    /// <returns>Nothing when it is sold out.</returns>
    static (RewardItem? Item, Price Price) Take(ICustomMarketSlot? slot)
    {
        switch (slot)
        {
            case MissingHeroShardsMarketSlot { ItemBought: false } shards:
                shards.ItemBought = true;
                return (shards.ShardReward, shards.Cost with { Cost = shards.Cost.Cost * shards.ShardReward.Amount });
            case DailyGearMarketSlot { ItemBought: false } gear:
                gear.ItemBought = true;
                return (gear.Reward, gear.Cost);
            case SimpleItemWithPriceMarketSlot { ItemBought: false, Limit: { } limit } simple:
                simple.ItemBought = --limit.Left < 1;
                return (simple.Reward, simple.Cost);
            case RewardForMedalMarketSlot { IsUnlocked: true } medal:
                return (medal.Reward, medal.Cost);
            default:
                return default;
        }
    }
}
