using Thornvale.Server.Offers;
using Thornvale.Server.Trade;

namespace Thornvale.Server.Routes.Market;

/// <summary>New goods are there before any request is handled, and go along with the reply.</summary>
sealed class EnterMarkets : Route<BaseRequestMsg>
{
    public override string Name => NameOf<MarketEnterMessage>();

    protected override void Handle(PlayerRequest player, BaseRequestMsg request)
    {
    }
}

/// <summary>Brings other goods before their time.</summary>
sealed class RefreshMarket(MarketStalls stalls, Purse purse) : Route<MarketRefreshRequest>
{
    protected override void Handle(PlayerRequest player, MarketRefreshRequest request)
    {
        stalls.Refresh(player, request.MarketType);
        player.Did("refresh_market");
        if (request.MarketType == Markets.PLAYER_MARKET && player.State.GameItems.GetAmount(NewGoods.FreeRefresh) > 0) NewGoods.UseFree(player, purse);
        else purse.Pay(player, player.State.Markets.GetItem(request.MarketType)!.RefreshCost);
    }
}

/// <summary>Opens a market's next slot for good.</summary>
sealed class UnlockMarketSlot(Purse purse) : Route<MarketUnlockSlotRequest>
{
    protected override void Handle(PlayerRequest player, MarketUnlockSlotRequest request)
    {
        var slots = player.ChangeItem(s => s.Markets, request.MarketType).Slots;
        var next = slots.FindIndex(slot => !slot.Unlock);
        if (next < 0 || next != request.index) throw new RequestRefused(ServerError.BAD_REQUEST, "Shelves open one after the other.");
        purse.Pay(player, slots[next].CostToUnlock);
        slots[next].Unlock = true;
    }
}

/// <summary>Sells what lies in a slot.</summary>
sealed class BuyMarketItem(MarketStalls stalls, Purse purse, Prizes prizes) : Route<MarketBuyItemRequest, MarketBuyItemResponse>
{
    protected override MarketBuyItemResponse Handle(PlayerRequest player, MarketBuyItemRequest request)
    {
        var slot = player.ChangeItem(s => s.Markets, request.MarketType).Slots.ElementAtOrDefault(request.index);
        if (slot is not { Unlock: true, ItemBought: false } || stalls.NameOf(slot.Item) != request.ItemName)
            throw new RequestRefused(ServerError.BAD_REQUEST, "The market does not have this any more.");
        purse.Pay(player, slot.ItemCost.CurrencyItem, slot.ItemCost.Cost * slot.Item.Amount);
        if (slot.Limit is { } limit) limit.Left--;
        slot.ItemBought = slot.Limit is not { Left: > 0 };
        var bought = prizes.Give(player, [slot.Item]);
        player.Did("purchase_at_market");
        return new() { Status = true, RequestId = request.RequestId, BoughtItem = bought[0] };
    }
}

/// <summary>Sells what lies in a slot of the market in which each has rules of its own.</summary>
sealed class BuyCustomItem(MarketStalls stalls, Purse purse, Prizes prizes)
    : Route<CustomMarketBuyItemMessage.CustomMarketBuyItemRequest, CustomMarketBuyItemMessage.CustomMarketBuyItemResponse>
{
    protected override CustomMarketBuyItemMessage.CustomMarketBuyItemResponse Handle(PlayerRequest player,
        CustomMarketBuyItemMessage.CustomMarketBuyItemRequest request)
    {
        var (item, price) = Take(player.Change(s => s.CustomMarket).Slots.ElementAtOrDefault(request.Index));
        if (item == null || stalls.NameOf(item) != request.ItemName) throw new RequestRefused(ServerError.BAD_REQUEST, "The market does not have this any more.");
        purse.Pay(player, price);
        player.Did("purchase_at_market");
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

/// <summary>Sells a package of the shop for what players earn in the game.</summary>
sealed class BuyPackage(Purse purse, PackageSale sale, OfferSales offers) : Route<MarketBuyPackageRequest>
{
    protected override void Handle(PlayerRequest player, MarketBuyPackageRequest request)
    {
        var ofShop = player.Config.MarketPackagesConfig.Find(package => package.Id == request.packageId);
        var package = ofShop ?? OfferSales.Find<MarketPackage>(player, request.packageId)
            ?? throw new RequestRefused(ServerError.BAD_REQUEST, "The shop does not have this.");
        purse.Pay(player, package.CurrencyItem, package.Cost);
        if (ofShop == null) offers.Give(player, package);
        else sale.Give(player, package);
    }
}

/// <summary>Makes better things of simple ones.</summary>
sealed class MixItems(Purse purse, Prizes prizes) : Route<MixItemsMessage.Request>
{
    protected override void Handle(PlayerRequest player, MixItemsMessage.Request request)
    {
        var recipe = player.Config.MixersConfig.GetConfig(request.MixId) ?? throw new RequestRefused(ServerError.NOT_FOUND, "Nobody knows this recipe.");
        if (request.SelectedBatches < 1) throw new RequestRefused(ServerError.BAD_REQUEST, "That makes nothing.");
        purse.Pay(player, recipe.InputItem.Name, For(recipe.InputItem.Amount));
        purse.Pay(player, recipe.Price.CurrencyItem, For(recipe.Price.Cost));
        prizes.Give(player, [new() { Name = recipe.OutputItem.Name, Amount = For(recipe.OutputItem.Amount) }]);

        int For(int amount) => (long)amount * request.SelectedBatches is <= int.MaxValue and var all
            ? (int)all
            : throw new RequestRefused(ServerError.NOT_ENOUGH_RESOURCES, "Nobody has so much.");
    }
}
