using Thornvale.Core.Model.Messages;
using Thornvale.Core.Model.State;
using Thornvale.Core.Net.Routes;
using Thornvale.Server.Trade;
using Thornvale.Server.Players;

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
        if (request.MarketType == Markets.PLAYER_MARKET && player.State.GameItems.GetAmount(NewGoods.FreeRefresh) > 0) purse.Pay(player, NewGoods.FreeRefresh, 1);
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
